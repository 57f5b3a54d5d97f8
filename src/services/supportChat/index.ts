export { ChatView } from './ChatView';
export type { ChatFields, ChatViewProps } from './types';
