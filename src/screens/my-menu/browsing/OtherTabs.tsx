import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';
import { l1Clause } from '@/services/search';
import { useFoundProducts } from '../useFoundProducts';
import type { MenuCategory } from './useMenuCategories';

interface Props {
  date: string;
  tabs: readonly MenuCategory[];
  onChoose: (code: string) => void;
}

/** The ways to the same search in other tabs. Where it finds nothing either, that is said. */
export const OtherTabs = ({ tabs, ...props }: Props) =>
  tabs.map((tab) => <OtherTab key={tab.code} tab={tab} {...props} />);

type TabProps = Omit<Props, 'tabs'> & { tab: MenuCategory };

function OtherTab({ date, tab: { code, title }, onChoose }: TabProps) {
  const { status, products } = useFoundProducts({ date, base: l1Clause(code) });
  const names = { tab: title };
  // As high as the button that may have stood here: the next one must not move under the finger.
  return status === 'ready' && products.length === 0 ? (
    <View style={tailwind('justify-center min-h-12')}>
      <BaseText
        text={translate('filterScreen.tabs.nothing', names)}
        classes="text-sm text-grey-dark text-center"
      />
    </View>
  ) : (
    <ButtonWithLogAnalyticsOnPress
      testID={`search-in-${code}`}
      variant="SECONDARY"
      isFullLength
      onPress={() => onChoose(code)}
    >
      {translate('filterScreen.tabs.search', names)}
    </ButtonWithLogAnalyticsOnPress>
  );
}
