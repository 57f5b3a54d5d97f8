import { runInThisContext } from 'node:vm';
import type { Language } from '@/i18n/language';

/**
 * The environment that the clock reads. Tests only see a copy of it, so it is reached through `vm`.
 */
const environment: NodeJS.ProcessEnv = runInThisContext('process.env');
const usualZone = environment.TZ;

/** Sets the zone of the phone until the end of the test file. */
export function setPhoneZone(zone: string | undefined): void {
  if (zone === undefined) delete environment.TZ;
  else environment.TZ = zone;
}

afterAll(() => setPhoneZone(usualZone));

/** Loads what `load` requires afresh, on a phone that speaks the language. */
export function onPhoneIn<Module>(language: Language, load: () => Module): Module {
  let loaded: Module | undefined;
  jest.isolateModules(() => {
    jest.doMock('@/i18n/preferredLanguage', () => ({ preferredLanguage: () => language }));
    loaded = load();
  });
  if (!loaded) throw new Error('Nothing was loaded.');
  return loaded;
}
