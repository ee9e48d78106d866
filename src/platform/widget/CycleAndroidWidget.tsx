/*
 * Draws the home-screen widget in one of two states: a cycle, or a sentence in its place. Both use
 * the same panel, label and centred column, and whatever varies comes in through the props.
 */
import { FlexWidget, TextWidget, type FlexWidgetStyle, type HexColor } from 'react-native-android-widget';

import type { WidgetSnapshot } from './widgetData';

// The phone renders this outside the app: no hooks, no theme and no language reach it.

const PHASE_COLORS: Record<string, HexColor | undefined> = {
  menstrual: '#E88B8B',
  follicular: '#A3BE8C',
  ovulation: '#B48EAD',
  luteal: '#EBCB8B',
};
/**
 * Also the colour of a phase that the table above lacks. The lookup lowers the case first, so
 * "LUTEAL" still finds its own.
 */
const ACCENT = '#fe7c01';

/** Her cycle at a glance, on the home screen. */
export function CycleAndroidWidget({ cycleDay, phase, nextPeriodIn }: WidgetSnapshot) {
  // 16 gives "Period in 16 days", and 0 reads as today.
  const period = nextPeriodIn > 0 ? `Period in ${nextPeriodIn} days` : 'Period expected today';
  // An empty phase is dropped, so that no stray comma is read out: "12 day of cycle, Period in 17
  // days".
  const label = [`${cycleDay} day of cycle`, phase, period].filter(Boolean).join(', ');
  return (
    <FlexWidget style={panel} accessibilityLabel={label}>
      <Label />
      <FlexWidget style={centred}>
        <TextWidget text={String(cycleDay)} style={{ fontSize: 36, fontWeight: '800', color: ACCENT }} />
        <TextWidget text="day of cycle" style={{ fontSize: 11, fontWeight: '600', color: '#8888a0' }} />
      </FlexWidget>
      <FlexWidget style={centred}>
        <TextWidget
          text={phase}
          style={{ fontSize: 12, fontWeight: '600', color: PHASE_COLORS[phase.toLowerCase()] ?? ACCENT }}
        />
        <TextWidget text={period} style={{ fontSize: 10, color: '#6b7280' }} />
      </FlexWidget>
    </FlexWidget>
  );
}

/** In the place of a cycle, when there is no day of it to show. */
export function WidgetMessage({ text }: { text: string }) {
  // The text's box takes all the height that the label leaves. Without `flex: 1` the panel's
  // `space-between` would push it to the lower edge.
  return (
    <FlexWidget style={panel} accessibilityLabel={text}>
      <Label />
      <FlexWidget style={{ ...centred, flex: 1, justifyContent: 'center' }}>
        <TextWidget
          text={text}
          style={{ fontSize: 14, fontWeight: '600', color: ACCENT, textAlign: 'center' }}
        />
      </FlexWidget>
    </FlexWidget>
  );
}

const Label = () => (
  <TextWidget text="AMBREL" style={{ fontSize: 10, fontWeight: '600', color: '#6b7280', letterSpacing: 2 }} />
);

const panel: FlexWidgetStyle = {
  width: 'match_parent',
  height: 'match_parent',
  flexDirection: 'column',
  justifyContent: 'space-between',
  padding: 16,
  borderRadius: 20,
  backgroundColor: '#1a1a2e',
};

const centred: FlexWidgetStyle = { width: 'match_parent', alignItems: 'center', flexGap: 2 };
