// Draws the pictures of the phone builds from public/icon.svg: `node scripts/drawIcons.ts`.
import { mkdir, readFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';

import { chromium } from 'playwright-core';

import { bringChromium } from './chromium.js';

type Picture = {
  name: string;
  size: number;
  /** How much of the width the tomato takes. */
  share: number;
  ground?: string;
  /** Android shows a notification's picture as a shape, in one colour. */
  isShape?: boolean;
};

const PICTURES: Picture[] = [
  { name: 'icon', size: 1024, share: 0.6, ground: '#FFF9F2' },
  // Android cuts its own outline; what lies in the middle two thirds is always seen.
  { name: 'adaptive-icon', size: 1024, share: 0.4 },
  { name: 'splash', size: 512, share: 1 },
  { name: 'notification', size: 96, share: 0.9, isShape: true },
];

const file = (path: string): string => fileURLToPath(new URL(path, import.meta.url));

const drawing = await readFile(file('../public/icon.svg'), 'utf8');
await mkdir(file('../assets/icon'), { recursive: true });
const browser = await chromium.launch({ executablePath: await bringChromium() });
const page = await browser.newPage();

for (const { name, size, share, ground = 'transparent', isShape } of PICTURES) {
  await page.setViewportSize({ width: size, height: size });
  await page.setContent(`<style>
      body { margin: 0; height: 100vh; display: grid; place-items: center; background: ${ground} }
      svg { width: ${share * 100}%; ${isShape ? 'filter: brightness(0) invert(1)' : ''} }
    </style>${drawing}`);
  await page.screenshot({
    path: file(`../assets/icon/${name}.png`),
    omitBackground: ground === 'transparent',
  });
}
await browser.close();
