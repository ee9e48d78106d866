import { layoutDirection } from '@/platform/layoutDirection';
import { dragSlider, renderInForm } from '../testing/renderInForm';
import { SeveritySlider } from './SeveritySlider';

it.each([
  { direction: 'left to right', isRTL: false, reported: [1, 2, 10, 1] },
  { direction: 'right to left', isRTL: true, reported: [10, 9, 1, 10] },
])('reports the dot under the finger, each once, $direction', ({ isRTL, reported }) => {
  jest.spyOn(layoutDirection, 'isRTL').mockReturnValue(isRTL);
  const onChange = jest.fn();
  renderInForm(<SeveritySlider label="Cramps" value={5} onChange={onChange} />);
  dragSlider(2, 4, 12, 18, 130, -20);
  expect(onChange.mock.calls.flat()).toEqual(reported);
});
