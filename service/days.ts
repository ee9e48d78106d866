const calendars = new Map<string, Intl.DateTimeFormat>();

/** The calendar day of an instant in a time zone. The service serves all of them, and never asks for its own. */
export function dayIn(timeZone: string, instant: Date): string {
  return calendarOf(timeZone).format(instant);
}

function calendarOf(timeZone: string): Intl.DateTimeFormat {
  const known = calendars.get(timeZone);
  if (known) return known;
  try {
    const calendar = new Intl.DateTimeFormat('en-CA', {
      timeZone,
      year: 'numeric',
      month: '2-digit',
      day: '2-digit',
    });
    calendars.set(timeZone, calendar);
    return calendar;
  } catch {
    return calendarOf('UTC'); // a phone may know a zone that this machine doesn't
  }
}
