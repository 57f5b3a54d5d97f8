import { replayLibrary } from '../vendors.native';

let isWanted = false;
let pauses = 0;

export function startRecording(): void {
  isWanted = true;
  if (pauses === 0) replayLibrary()?.default.restart();
}

/** Nothing is recorded until the function that it gives is called: for what nobody may see again. */
export function pauseRecording(): () => void {
  pauses += 1;
  replayLibrary()?.default.shutdown();
  return () => {
    pauses -= 1;
    if (isWanted) startRecording();
  };
}
