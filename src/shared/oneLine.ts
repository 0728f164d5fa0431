/** What somebody has said, without breaks and gaps. */
export const oneLine = (words: string): string => words.replace(/\s+/g, ' ').trim();
