import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { getFocusedRouteNameFromRoute } from '@react-navigation/native';
import { Platform, StyleSheet, Text, View } from 'react-native';
import { Pressable } from '@/components/kit/buttons/Pressable';
import { pressedBySpace } from '@/components/kit/buttons/pressProps';
import { TabPicture } from '@/components/kit/drawings/TabPicture';
import { FACES, getColor } from '@/components/kit/style';
import translate, { type TextKey } from '@/i18n';
import { isAccountDialog } from '@/navigation/accountDialogs';
import { forgetOpeners } from '@/navigation/openers';
import { IS_IOS } from '@/services/device/platform';

const LABELS: Readonly<Record<string, Extract<TextKey, `bottomTab.${string}`>>> = {
  HomeTab: 'bottomTab.homeTabTitle',
  MyMenuTab: 'bottomTab.myMenu',
  RewardsTab: 'bottomTab.rewardsTabTitle',
  AccountTab: 'bottomTab.accountTabTitle',
};

/** The four tabs at the bottom of the app. A press on the open one does nothing. */
export function TabBar({
  state,
  navigation,
  insets,
}: Pick<BottomTabBarProps, 'state' | 'navigation' | 'insets'>) {
  // Android's three buttons need more room than the bar leaves by itself.
  const paddingBottom = Math.max(SPACE_BELOW, insets.bottom);
  const open = state.routes[state.index];
  const hasDialog = !!open && isAccountDialog(getFocusedRouteNameFromRoute(open));
  return (
    <View
      role="tablist"
      // It grows with the labels: they follow the phone's text size however large that is.
      style={[styles.bar, { minHeight: ITEM_HEIGHT + paddingBottom, paddingBottom }]}
    >
      {state.routes.map(({ key, name }, index) => {
        const isSelected = index === state.index;
        const select = () => {
          // Told of the press, the open tab would throw its stack away.
          if (isSelected) return;
          forgetOpeners();
          const { defaultPrevented } = navigation.emit({
            type: 'tabPress',
            target: key,
            canPreventDefault: true,
          });
          if (!defaultPrevented) navigation.navigate(name);
        };
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={isSelected}
            style={styles.item}
            onPress={select}
            {...pressedBySpace(select)}
            // A dialog keeps the keyboard.
            tabIndex={hasDialog ? -1 : 0}
          >
            <TabPicture tab={name} isSelected={isSelected} />
            <Text style={styles.label}>{translate(LABELS[name] ?? 'bottomTab.homeTabTitle')}</Text>
          </Pressable>
        );
      })}
      {/* An iPhone's dialogs cover the bar themselves. */}
      {hasDialog && Platform.OS !== 'ios' && <View pointerEvents="none" style={styles.shade} />}
    </View>
  );
}

const ITEM_HEIGHT = IS_IOS ? 54 : 48;
const SPACE_BELOW = IS_IOS ? 34 : 16;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: getColor('white'),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: getColor('separator'),
  },
  // From the top, so that the pictures stay in line beside a label of two lines.
  item: { flex: 1, alignItems: 'center', paddingTop: IS_IOS ? 8 : 6, minHeight: 44 },
  label: {
    marginTop: 2,
    textAlign: 'center',
    color: getColor('black'),
    fontFamily: FACES.link,
    fontSize: 10,
  },
  // As the dialog's own, over the border too.
  shade: {
    ...StyleSheet.absoluteFill,
    top: -StyleSheet.hairlineWidth,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
});
