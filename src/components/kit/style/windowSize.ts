import { Dimensions } from 'react-native';

/** The window's size when the app started; it follows neither rotation nor later changes. */
export const { width: DEVICE_WIDTH, height: DEVIDE_HEIGHT } = Dimensions.get('window');

/** The smallest phones, on which a picture beside words has to give way. */
export const IS_NARROW = DEVICE_WIDTH < 360;

/** On these a picture above words has to. */
export const IS_SHORT = DEVIDE_HEIGHT < 640;
