import { addDays } from '@ambrel/domain';
import { z } from 'zod';

import { TestIdentities } from './accounts/testIdentities';

export interface Mail {
  to: string;
  text: string;
}

export const faultSchema = z.object({
  method: z.string(),
  /** Below /api/v1. A star at the end stands for any rest. */
  path: z.string(),
  status: z.int().optional(),
  /** Ends the connection without an answer. */
  drop: z.boolean().optional(),
  /** Does what was asked for, and then the same. */
  loseAnswer: z.boolean().optional(),
  /** Does nothing, and a proxy answers in its place. */
  webPage: z.boolean().optional(),
  delayMs: z.int().optional(),
  times: z.int().default(1),
});

export type Fault = z.input<typeof faultSchema>;

interface RecordedRequest {
  method: string;
  path: string;
  headers: Record<string, string>;
  body: unknown;
  status: number;
}

/** What a test has told the service to do, and what the service has seen since. */
export class TestControlState {
  clockOffset = 0;
  faults: (z.output<typeof faultSchema> & { until?: Promise<void> })[] = [];
  requests: RecordedRequest[] = [];
  mails: Mail[] = [];
  readonly identities = new TestIdentities();

  /** The same time of day, so many days from now: an hour more or less when the clocks change in between. */
  setDay(daysFromNow: number): void {
    this.clockOffset = addDays(new Date(), daysFromNow).getTime() - Date.now();
  }

  fail(fault: Fault): void {
    this.faults.push(faultSchema.parse(fault));
  }

  /** The same, but not before the test calls what this returns: no machine is too slow to look or press first. */
  hold(fault: Fault): () => void {
    let answer = () => {};
    const until = new Promise<void>((resolve) => (answer = resolve));
    this.faults.push({ ...faultSchema.parse(fault), until });
    return answer;
  }

  takeFault(method: string, path: string) {
    const fault = this.faults.find(
      (candidate) =>
        candidate.times > 0 &&
        candidate.method.toUpperCase() === method &&
        (candidate.path.endsWith('*')
          ? path.startsWith(candidate.path.slice(0, -1))
          : path === candidate.path),
    );
    if (fault) fault.times -= 1;
    return fault;
  }

  reset(): void {
    this.clockOffset = 0;
    this.faults = [];
    this.requests = [];
    this.mails = [];
  }
}
