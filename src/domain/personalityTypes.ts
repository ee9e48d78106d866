/**
 * Builds a record for each of sixteen type codes, with its name, title and picture paths. One
 * table of codes and names feeds both the list of codes and the lookup, which are put together
 * once, when the module loads. The paths are derived from the code alone, so a new entry in the
 * table also needs pictures stored under matching names.
 */
export interface MbtiStickerSet {
  dark: string;
  real: string;
  ethereal: string;
}

/** A personality type. Its pictures are paths below the address of the storage service. */
export interface MbtiTypeInfo {
  type: string;
  name: string;
  title: string;
  stickers: Readonly<Record<'male' | 'female', Readonly<MbtiStickerSet>>>;
  isometric: readonly [string, string];
}

/**
 * The order here is also the order of MBTI_TYPE_LIST. The table has to stand above the constants
 * that read it while the module loads; the functions below may follow later, because their
 * declarations are hoisted.
 */
const NAMES = {
  INTJ: 'Architect',
  INTP: 'Logician',
  ENTJ: 'Commander',
  ENTP: 'Debater',
  INFJ: 'Advocate',
  INFP: 'Mediator',
  ENFJ: 'Protagonist',
  ENFP: 'Campaigner',
  ISTJ: 'Logistician',
  ISFJ: 'Defender',
  ESTJ: 'Executive',
  ESFJ: 'Consul',
  ISTP: 'Virtuoso',
  ISFP: 'Adventurer',
  ESTP: 'Entrepreneur',
  ESFP: 'Entertainer',
};

export const MBTI_TYPE_LIST: readonly string[] = Object.keys(NAMES);

/** By the code in capitals. */
export const MBTI_TYPES: Readonly<Record<string, Readonly<MbtiTypeInfo>>> = Object.fromEntries(
  Object.entries(NAMES).map(([type, name]) => [
    type,
    {
      type,
      name,
      title: `The ${name}`,
      stickers: { male: getMbtiStickers(type, 'm'), female: getMbtiStickers(type, 'f') },
      isometric: isometricPictures(type),
    },
  ]),
);

/** "m" gives the male set, anything else the female one. */
export function getMbtiStickers(type: string, gender: string): MbtiStickerSet {
  const set = gender === 'm' ? 'm' : 'f';
  return {
    dark: `mbti/${type}_s1_dark_${set}.png`,
    real: `mbti/${type}_s2_real_${set}.png`,
    ethereal: `mbti/${type}_s3_ethereal_${set}.png`,
  };
}

/**
 * Gives eight paths: three male stickers, three female ones, then the two isometric pictures. The
 * code goes into them as it is given, without a look at the table, so its capitals matter.
 */
export function getMbtiImagePaths(type: string): string[] {
  const stickers = [getMbtiStickers(type, 'm'), getMbtiStickers(type, 'f')];
  return [
    ...stickers.flatMap(({ dark, real, ethereal }) => [dark, real, ethereal]),
    ...isometricPictures(type),
  ];
}

function isometricPictures(type: string): [string, string] {
  return [`mbti/${type}_iso1.png`, `mbti/${type}_iso2.png`];
}
