import { browserLocalPersistence, inMemoryPersistence, type Persistence } from 'firebase/auth';

// Unit tests get the phone's edition of the client, which knows no browser storage.
export const persistence: Persistence = browserLocalPersistence ?? inMemoryPersistence;
