import { textKey, type TextKey } from '@/texts';

export interface FetalSizeEntry {
  /** An emoji of something as large. */
  fruit: string;
  fruitKey: TextKey;
  lengthCm: number;
  weightG: number;
  /** Below the address of the storage service. */
  imagePath: string;
}

type SizeInWeek = [week: number, fruit: string, lengthCm: number, weightG: number];

// Up to week 19 the length is taken from crown to rump, from week 20 on to the heel: hence the jump.
const SIZES: readonly SizeInWeek[] = [
  [1, '🌫️', 0, 0],
  [2, '🌫️', 0, 0],
  [3, '🌫️', 0, 0],
  [4, '🌰', 0.1, 0.04],
  [5, '🍎', 0.2, 0.1],
  [6, '🫘', 0.6, 0.5],
  [7, '🫐', 1, 0.8],
  [8, '🫒', 1.6, 1],
  [9, '🍇', 2.3, 2],
  [10, '🍓', 3.1, 4],
  [11, '🫛', 4.1, 7],
  [12, '🍑', 5.4, 14],
  [13, '🍋', 7.4, 23],
  [14, '🍊', 8.7, 43],
  [15, '🍏', 10.1, 70],
  [16, '🥑', 11.6, 100],
  [17, '🥕', 13, 140],
  [18, '🫑', 14.2, 190],
  [19, '🥭', 15.3, 240],
  [20, '🍌', 25.6, 300],
  [21, '🥦', 26.7, 360],
  [22, '🥥', 27.8, 430],
  [23, '🍆', 28.9, 500],
  [24, '🌽', 30, 600],
  [25, '🥬', 34.6, 660],
  [26, '🥒', 35.6, 760],
  [27, '🥜', 36.6, 875],
  [28, '🍆', 37.6, 1005],
  [29, '🎃', 38.6, 1150],
  [30, '🥔', 39.9, 1320],
  [31, '🥥', 41.1, 1500],
  [32, '🍈', 42.4, 1700],
  [33, '🍍', 43.7, 1920],
  [34, '🍈', 45, 2150],
  [35, '🍈', 46.2, 2380],
  [36, '🥬', 47.4, 2620],
  [37, '🥬', 48.6, 2860],
  [38, '🎃', 49.8, 3080],
  [39, '🍉', 50.7, 3290],
  [40, '🍉', 51.2, 3460],
  [41, '🍉', 51.5, 3600],
  [42, '🍉', 51.7, 3700],
];

/** The size of the baby in each week of pregnancy, from 1 to 42. */
export const FETAL_SIZE_BY_WEEK: Readonly<Record<number, Readonly<FetalSizeEntry>>> = Object.fromEntries(
  SIZES.map(([week, fruit, lengthCm, weightG]) => {
    const imagePath = `fetal-size/week-${String(week).padStart(2, '0')}.png`;
    return [week, { fruit, fruitKey: textKey(`fetal.week${week}.fruit`), lengthCm, weightG, imagePath }];
  }),
);
