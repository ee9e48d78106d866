/*
 * Makes a whole row one switch: `ToggleLine` gets the value and its handler, `ToggleMark` only
 * shows the value.
 */
import { ToggleLine, ToggleMark, type ToggleProps } from '../components/Toggle';
import { RowFrame, type RowFrameProps } from './RowFrame';

/**
 * Label and children are left out because the title and the mark fill them.
 */
type SwitchRowProps = Omit<RowFrameProps, 'children'> & Omit<ToggleProps, 'accessibilityLabel'>;

/** A line of a `ListGroup` that is on or off. */
export function SwitchRow({ value, onValueChange, disabled, ...frame }: SwitchRowProps) {
  return (
    <ToggleLine
      accessibilityLabel={frame.title}
      accessibilityHint={frame.subtitle}
      value={value}
      onValueChange={onValueChange}
      disabled={disabled}>
      <RowFrame {...frame}>
        <ToggleMark value={value} />
      </RowFrame>
    </ToggleLine>
  );
}
