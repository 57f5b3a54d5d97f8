const { useEffect, useEffectEvent, useImperativeHandle, useState } = require('react');
const { ScrollView, TextInput, View } = require('react-native');
const { useSharedValue } = require('react-native-reanimated');
const { jsx, jsxs } = require('react/jsx-runtime');

/**
 * The sheet library without layout and movement, which tests don't have: a sheet is at once where it
 * is sent, and says so.
 */
function BottomSheet({
  ref,
  index = 0,
  onAnimate,
  onChange,
  onClose,
  handleComponent: Handle,
  backdropComponent: Backdrop,
  children,
}) {
  const [place, setPlace] = useState(index);
  const animatedIndex = useSharedValue(index);
  const moveTo = (to) => {
    onAnimate?.(place, to);
    setPlace(to);
    onChange?.(to);
    if (to === -1) onClose?.();
  };
  useImperativeHandle(ref, () => ({ snapToIndex: moveTo, close: () => moveTo(-1) }));
  const open = useEffectEvent(() => moveTo(index));
  // Reports the first place as well: with index 0, onAnimate gets 0 and 0, and onChange gets 0.
  useEffect(() => open(), []);
  if (place === -1) return null;
  return jsxs(View, {
    children: [
      Backdrop && jsx(Backdrop, { animatedIndex, style: {} }, 'backdrop'),
      Handle && jsx(Handle, {}, 'handle'),
      children,
    ],
  });
}

module.exports = {
  __esModule: true,
  default: BottomSheet,
  BottomSheetScrollView: ScrollView,
  BottomSheetTextInput: TextInput,
  BottomSheetView: View,
};
