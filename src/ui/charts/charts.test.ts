/*
 * Checks the layouts of both charts as plain numbers, without rendering anything. At the default
 * height of 150 either plot runs from y 14 at the top down to y 128, which is 114 units, and many
 * of the expected places follow from that. Small helpers turn bare values into the bars and series
 * that the layouts take.
 */
import { barChartLayout, compactShape } from './useBarChart';
import { buildSmoothPath, dashesOrDots, lineChartLayout, runsOf } from './useLineChart';

const bars = (...values: number[]) => values.map((value) => ({ value, label: '' }));
const color = 'red';

describe('the bar chart', () => {
  // A value at the bottom of the plot (128) and one at its top (14) tell which range is shown.
  it.each([
    [
      'the room around close values',
      { bars: bars(28, 30, 27), baseline: { value: 28, color }, valueBand: { from: 26, to: 30, color } },
      [24, 30.9],
    ],
    ['equal values', { bars: bars(28, 28) }, [26, 29.45]],
    ['only zeros', { bars: bars(0, 0) }, [0, 1.15]],
    ['a fixed range', { bars: bars(5), yDomain: [0, 10] as const }, [0, 10]],
  ])('fits %s', (_, input, [low, high]) => {
    // Without a fixed range, half the span is added below, though never to less than 0, and then
    // 15% above. The first case spans 26 to 30 with its band: the floor is 26 - 2 = 24, the top 30
    // + 0.15 * 6 = 30.9. Equal values are first spread by 1 to either side, so 28 becomes 27 to
    // 29.
    const layout = barChartLayout(input);
    for (const [place, { value }] of input.bars.entries()) {
      expect(layout.bars[place]!.y).toBeCloseTo(128 - ((value - low!) / (high! - low!)) * 114);
    }
  });

  it.each([
    [1, 42, 139],
    [3, 42, 40.33],
    [6, 30.59, 21.37],
  ])('centres %d bars in their slots', (count, width, x) => {
    // The bars share 320 - 2 * 12 = 296 units. A single one is capped at 42 and begins at 12 + 148
    // - 21 = 139; six have slots of 49.33 and take 62% of them, 30.59.
    const [first] = barChartLayout({ bars: bars(...Array(count).keys()) }).bars;
    expect(first!.width).toBeCloseTo(width, 1);
    expect(first!.x).toBeCloseTo(x, 1);
  });

  it('leaves a stub of the lowest bar, with its caption above the ground', () => {
    // The value lies right on the ground, so its height of 0 is raised to 2. The caption would
    // stand 16 below the top, at 144, and is held at 124.
    const [bar] = barChartLayout({ bars: bars(0), yDomain: [0, 10] }).bars;
    expect(bar).toMatchObject({ y: 128, height: 2, captionY: 124 });
  });

  it.each([
    ['at the right', [30, 28], 308],
    ['above the last bar that is no higher', [24, 41, 29, 52], 234],
  ])('writes at the average %s', (_, values, x) => {
    // The second case averages 36.5, and its last bar that is no higher is the 29. One slot of 74
    // lies to the right of it, so the label ends at 308 - 74 = 234.
    const average = values.reduce((sum, value) => sum + value) / values.length;
    const layout = barChartLayout({ bars: bars(...values), baseline: { value: average, color } });
    expect(layout.baselineLabelX).toBe(x);
  });

  it('fills a small card from edge to edge', () => {
    const { bars: three } = barChartLayout(
      { bars: bars(1, 2, 3), yDomain: [1, 4], height: 108 },
      compactShape(300),
    );
    // Half a gap of 6 lies outside either edge, so the slots are (300 + 6) / 3 = 102 wide and the
    // bars 96.
    expect(three.map(({ x, width }) => [x, x + width])).toEqual([
      [0, 96],
      [102, 198],
      [204, 300],
    ]);
    // The value 1 is the bottom of the range and would have no height. The ground is at 108 - 20 =
    // 88, and the compact shape lifts the top by at least 8.
    expect(three[0]).toMatchObject({ y: 80, height: 8 });
  });
});

describe('the line chart', () => {
  const line = (...data: (number | null)[]) => ({ key: 'a', color, data });

  it.each([
    ['equal values', { series: [line(36.5, 36.5)] }, [35.26, 37.74]],
    ['nothing', { series: [line(null)] }, [-0.12, 1.12]],
    ['a baseline beyond the values', { series: [line(1, 2)], baseline: { value: 11, color } }, [-0.2, 12.2]],
    ['an empty fixed range', { series: [line(0)], yDomain: [0, 0] as const }, [-1, 1]],
  ])('fits %s', (_, input, [low, high]) => {
    // The margin is 12% of the span on both sides: equal values of 36.5 spread to 35.5 and 37.5,
    // then by 0.24 more. A fixed range gets no margin, but an empty one is still widened by 1 each
    // way.
    const { scaleY } = lineChartLayout({ xCount: 2, ...input });
    expect(scaleY(low!)).toBeCloseTo(128);
    expect(scaleY(high!)).toBeCloseTo(14);
  });

  it('breaks off where a day has no value', () => {
    expect(runsOf([null, 1, 2, null, null, 3])).toEqual([
      [
        { index: 1, value: 1 },
        { index: 2, value: 2 },
      ],
      [{ index: 5, value: 3 }],
    ]);
    const { seriesPaths } = lineChartLayout({ series: [line(0, null, 10)], xCount: 3, yDomain: [0, 10] });
    // A run of one value is only a move of the pen and draws no line, which is why such a value
    // needs a dot.
    expect(seriesPaths[0]!.path).toBe('M 30 128 M 308 14');
  });

  it('has a dot for a value between two gaps, even without dots', () => {
    const series = [line(null, 5, null, 1, 2)];
    const [dots] = lineChartLayout({ series, xCount: 5, yDomain: [0, 10] }).seriesDots;
    expect(dots!.points).toEqual([{ x: 99.5, y: 71 }]);
    expect(dashesOrDots([1, null, 2])).toEqual({ round: true });
    expect(dashesOrDots([1, null, 2, 3])).toEqual({ dashed: true });
  });

  it('is level at every point', () => {
    const points = [
      { x: 30, y: 100 },
      { x: 40, y: 80 },
    ];
    // Both control points lie halfway, at x 35, each at the height of its own end.
    expect(buildSmoothPath(points)).toBe('M 30 100 C 35 100, 35 80, 40 80');
  });

  it.each([
    ['above the end of its line', [9, 9, 9, 0], { textAnchor: 'end', y: 'above' }],
    ['below it, where values stand above', [0, 0, 5.5, 5.5], { textAnchor: 'end', y: 'below' }],
    [
      'at its start, where they stand on both sides',
      [0, 0, 0, 0, 0, 0, 0, 5.5, 4.5],
      { textAnchor: 'start', y: 'above' },
    ],
  ])('writes at the baseline %s', (_where, data, { textAnchor, y }) => {
    // The baseline lies at y 71. A value of 5.5 stands at 65.3, in the way of a label above the
    // line, and one of 4.5 at 76.7, in the way of one below. Only points less than 64 units from
    // that end of the line count, and on a tie the earlier place wins.
    const baseline = { value: 5, color };
    const { baselineLabel, baselineY } = lineChartLayout({
      series: [line(...data)],
      xCount: data.length,
      yDomain: [0, 10],
      baseline,
    });
    expect(baselineLabel).toMatchObject({ textAnchor, y: baselineY! + (y === 'above' ? -4 : 11) });
  });

  it('marks only days that have a value', () => {
    const marker = (index: number, seriesKey = 'a') => ({ index, seriesKey, color });
    const { markerPoints, yLabels } = lineChartLayout({
      series: [line(36.5, null)],
      xCount: 2,
      yDomain: [36.5, 37.04],
      markers: [marker(0), marker(1), marker(0, 'other')],
    });
    // The second marker's day is null and the third names a series that isn't there: both are left
    // out without an error.
    expect(markerPoints).toEqual([{ color, radius: 4.5, point: { x: 30, y: 128 } }]);
    expect(yLabels.map(({ text }) => text)).toEqual(['37', '36.5']);
  });
});
