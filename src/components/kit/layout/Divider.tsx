import { View } from 'react-native';

import { tailwind } from '../style';

/** A thin rule across its parent. */
export const Divider = () => <View style={tailwind('border-b-1 border-grey')} />;
