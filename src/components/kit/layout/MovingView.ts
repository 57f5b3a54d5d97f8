/** A view whose `transitionProperty` moves: in a browser every view's does. */
export { View as MovingView } from 'react-native';
