import { Toggle, type ToggleProps } from '../components/Toggle';
import { RowFrame, type RowFrameProps } from './RowFrame';

export type SwitchRowProps = Omit<RowFrameProps, 'children'> &
  Omit<ToggleProps, 'accessibilityLabel'> & { accessibilityLabel?: string };

/** A line of a `ListGroup` that is on or off. */
export function SwitchRow({ value, onValueChange, disabled, accessibilityLabel, ...frame }: SwitchRowProps) {
  return (
    <RowFrame {...frame}>
      <Toggle
        accessibilityLabel={accessibilityLabel ?? frame.title}
        value={value}
        onValueChange={onValueChange}
        disabled={disabled}
      />
    </RowFrame>
  );
}
