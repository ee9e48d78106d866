/*
 * Lays a finished cycle report out as an A4 PDF and returns it as a buffer. The report brings its
 * titles, labels and notes ready-made; the components here place them in sections for facts,
 * cycles and symptoms. The writing direction is set once from the locale and reaches Words, Row
 * and Bar through the IsRTL context. Fonts are chosen from the report's own text and registered
 * while the page renders.
 */
import { isRTLLocale, rtlFlexRow } from '@ambrel/domain';
import { Document, Font, Page, renderToBuffer, StyleSheet, Text, View } from '@react-pdf/renderer';
import { createContext, useContext, type ReactNode } from 'react';

import type { CycleReport } from './cycleReport';
import { fontFilesFor } from './fontFiles';

const ACCENT = '#b4577e';
const MUTED_TEXT = '#75697c';
/**
 * Sets the scale of the bars together with DAYS_SHOWN: 62 days make 310 points. An A4 page is
 * about 595 wide, less 50 of padding on either side; with 100 for the start and two gaps of 8,
 * some 69 remain for the label. Raising either number takes from that.
 */
const POINTS_A_DAY = 5;
/** Longer cycles end there. Their length stands beside them. */
const DAYS_SHOWN = 62;

export const toPdf = (report: CycleReport): Promise<Buffer> =>
  renderToBuffer(<CycleReportPage report={report} />);

function CycleReportPage({ report }: { report: CycleReport }) {
  return (
    <IsRTL value={isRTLLocale(report.locale)}>
      <Document title={report.title} language={report.locale}>
        <Page size="A4" style={[styles.page, { fontFamily: fontsOf(report) }]}>
          <Words style={styles.title}>{report.title}</Words>
          <Words style={styles.muted}>{report.subtitle}</Words>
          <Facts {...report} />
          <Cycles {...report} />
          {report.symptoms.length > 0 && <Symptoms {...report} />}
          <Words style={styles.footer}>{report.disclaimer}</Words>
        </Page>
      </Document>
    </IsRTL>
  );
}

const Facts = ({ facts }: CycleReport) => (
  <View style={styles.section}>
    {facts.map(({ label, value }) => (
      <Row key={label}>
        <Words style={styles.fact}>{label}</Words>
        <Words style={styles.value}>{value}</Words>
      </Row>
    ))}
  </View>
);

/**
 * A cycle of 0 days gets no bar, only its start and label. The legend appears once there is a
 * cycle to explain; otherwise noCycles takes its place.
 */
const Cycles = ({ cyclesTitle, cycles, noCycles, periodLabel }: CycleReport) => (
  <View style={styles.section}>
    <Words style={styles.heading}>{cyclesTitle}</Words>
    {cycles.map(({ start, days, bleedingDays, label }) => (
      <Row key={start} style={styles.cycle}>
        <Words style={styles.start}>{start}</Words>
        {days > 0 && <Bar days={Math.min(days, DAYS_SHOWN)} bleedingDays={bleedingDays} />}
        <Words style={styles.value}>{label}</Words>
      </Row>
    ))}
    {cycles.length > 0 ? (
      <Row style={styles.cycle}>
        <View style={styles.legend} />
        <Words style={styles.note}>{periodLabel}</Words>
      </Row>
    ) : (
      <Words style={styles.muted}>{noCycles}</Words>
    )}
  </View>
);

/**
 * Draws one cycle as a strip with a box for each bleeding day. The days count from 0: day 0 sits
 * at the edge where reading starts, the right one in a right-to-left script, and day 4 lies 20
 * points in. Boxes beyond the strip are cut off by its hidden overflow, which a cycle shortened to
 * DAYS_SHOWN relies on.
 */
function Bar({ days, bleedingDays }: { days: number; bleedingDays: number[] }) {
  const start = useContext(IsRTL) ? 'right' : 'left';
  return (
    <View style={[styles.bar, { width: days * POINTS_A_DAY }]}>
      {bleedingDays.map((day) => (
        <View key={day} style={[styles.bleeding, { [start]: day * POINTS_A_DAY }]} />
      ))}
    </View>
  );
}

const Symptoms = ({ symptomsTitle, symptoms, symptomsCaption }: CycleReport) => (
  <View style={styles.section}>
    <Words style={styles.heading}>{symptomsTitle}</Words>
    {symptoms.map(({ name, count }) => (
      <Row key={name}>
        <Words style={styles.symptom}>{name}</Words>
        <Words style={styles.value}>{count}</Words>
      </Row>
    ))}
    <Words style={styles.note}>{symptomsCaption}</Words>
  </View>
);

/**
 * CycleReportPage provides the value around the whole document; the default would apply only to a
 * component rendered outside it.
 */
const IsRTL = createContext(false);

type Style = Parameters<typeof StyleSheet.create>[0][string];

interface Styled {
  style?: Style;
  children: ReactNode;
}

/**
 * The caller's style is spread last, so a heading's 14 replaces the 11 while direction and line
 * height stay.
 */
const Words = ({ style, children }: Styled) => (
  <Text style={{ direction: useContext(IsRTL) ? 'rtl' : 'ltr', fontSize: 11, lineHeight: 1.4, ...style }}>
    {children}
  </Text>
);

const Row = ({ style, children }: Styled) => (
  <View style={{ flexDirection: rtlFlexRow(useContext(IsRTL)), ...style }}>{children}</View>
);

/** The families that write the whole report. */
function fontsOf(report: CycleReport): string[] {
  // The font registry outlives a single report, so families registered for an earlier one are
  // reused. The file path doubles as the family name, which is what makes this lookup work.
  const known = Font.getRegisteredFontFamilies();
  // The whole report goes in as JSON, so the characters of each label, name and note count in the
  // choice of fonts.
  return fontFilesFor(JSON.stringify(report), report.locale).map(({ path, boldPath }) => {
    if (known.includes(path)) return path;
    if (boldPath) {
      Font.register({ family: path, fonts: [{ src: path }, { src: boldPath, fontWeight: 'bold' }] });
    } else Font.register({ family: path, src: path, postscriptName: 'Regular' });
    return path;
  });
}

// the library breaks the words of every language by the rules of English
Font.registerHyphenationCallback((word, usual) => (/\p{Script=Latin}/u.test(word) ? [word] : usual(word)));

/**
 * The footer's automatic top margin takes up the free height of the page and so pushes it to the
 * bottom. In a row, flex: 1 gives the value or note the width that the fixed columns leave.
 */
const styles = StyleSheet.create({
  page: { padding: 50, color: '#33283a' },
  title: { fontSize: 24, fontWeight: 'bold', color: ACCENT },
  muted: { color: MUTED_TEXT },
  section: { marginTop: 20, gap: 4 },
  heading: { fontSize: 14, fontWeight: 'bold' },
  fact: { width: 170, color: MUTED_TEXT },
  symptom: { width: 170 },
  value: { flex: 1, fontWeight: 'bold' },
  note: { flex: 1, fontSize: 9, color: MUTED_TEXT },
  cycle: { alignItems: 'center', gap: 8 },
  start: { width: 100 },
  bar: { height: 12, borderRadius: 2, overflow: 'hidden', backgroundColor: '#f3dbe5' },
  // a little wider than its day, or there are hairlines between two of them
  bleeding: { position: 'absolute', width: POINTS_A_DAY + 1, height: 12, backgroundColor: ACCENT },
  legend: { width: 10, height: 10, borderRadius: 2, backgroundColor: ACCENT },
  footer: { marginTop: 'auto', fontSize: 9, color: MUTED_TEXT },
});
