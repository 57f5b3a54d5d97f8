import { start } from './emptyTabs';

// As the app's entry does, and for the same reason.
void Promise.resolve().then(() => start());
