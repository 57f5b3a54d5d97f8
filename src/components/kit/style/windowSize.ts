import { Dimensions } from 'react-native';

/** The window's size when the app started; it follows neither rotation nor later changes. */
export const { width: DEVICE_WIDTH, height: DEVIDE_HEIGHT } = Dimensions.get('window');
