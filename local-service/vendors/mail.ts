import { records, type World } from '../world.ts';

/** E-mails are not sent but kept, so that a person can read them and follow their links. */
export type Mail = { at: string; to: string; subject: string; text: string; link?: string };

export const mails = records((): Mail[] => []);

export function sendMail(world: World, mail: Omit<Mail, 'at'>): void {
  mails(world).push({ at: world.now().toISOString(), ...mail });
}
