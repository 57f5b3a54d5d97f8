import { readFile } from 'node:fs/promises';

import { getMimeType } from 'hono/utils/mime';

import type { Module } from '../module.ts';

const font = (weight: string) =>
  import.meta.resolve(`@expo-google-fonts/poppins/${weight}/Poppins_${weight}.ttf`);

/** What the pages for people are made of. The frame around the app takes its looks from here too. */
const files = {
  'look.css': import.meta.resolve('./browser/look.css'),
  'controls.css': import.meta.resolve('./browser/controls.css'),
  'controls.js': import.meta.resolve('./browser/controls.js'),
  'icon.svg': import.meta.resolve('../../public/icon.svg'),
  'poppins-400.ttf': font('400Regular'),
  'poppins-600.ttf': font('600SemiBold'),
};

export const controlFilesModule: Module = (server) => {
  for (const [name, file] of Object.entries(files)) {
    server.get(`/control/${name}`, async (c) =>
      c.body(await readFile(new URL(file)), 200, { 'content-type': getMimeType(name) ?? '' }),
    );
  }
};
