import { Children, type ReactNode } from 'react';

import { AnimatedSection, ListGroup } from '@/ui';

interface SettingsGroupProps {
  title?: string;
  /** Of its entrance, in milliseconds. */
  delay: number;
  /** Rows and sections. One that is not for her must not be here: it would leave its hairline. */
  children: ReactNode;
}

/** A titled card of the settings. Without any content there is no title either. */
export function SettingsGroup({ title, delay, children }: SettingsGroupProps) {
  if (Children.toArray(children).length === 0) return null;
  return (
    <AnimatedSection delay={delay}>
      <ListGroup title={title}>{children}</ListGroup>
    </AnimatedSection>
  );
}
