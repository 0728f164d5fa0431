import type { FontEntry } from '../engine';

/** Texts are measured the moment they are set, so the faces have to be there before the first one. */
export async function loadFonts(fonts: FontEntry[], folder: string): Promise<void> {
  await Promise.all(fonts.map((font) => loadFont(font, folder)));
}

async function loadFont([family, weight, file]: FontEntry, folder: string): Promise<void> {
  try {
    const face = new FontFace(family, `url(${folder}${file})`, { weight: String(weight) });
    document.fonts.add(await face.load());
  } catch (error) {
    console.warn(`The font "${family}" ${weight} could not be loaded; the system's stands in`, error);
  }
}
