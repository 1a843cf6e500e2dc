import { startDevServer, type DevServer } from '../../devserver';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { activityCheckRegistered } from './activities';
import { pdfCourseData } from './courseData';
import { objectivesOf, pdfDataText, readPdfData } from './pdfDataText';
import { folderOf, getPdfSettingsDetail, readSettings } from './pdfSettings';
import type { UnitRecord } from './records';
import { signInSomebody } from '@/testing/signIn';

const report = (pages: string[]) => ({
  core: { lesson_status: 'I', lesson_location: 'EC_7_0_3', score: '40', time: '00:01:05' },
  core_lesson: { date: '20.12.2026 13:05:00' },
  objectives_status: objectivesOf(pages),
});

const core =
  '[core]\nlesson_status=I\nlesson_location=EC_7_0_3\nscore=40\ntime=00:01:05\n' +
  '[core_lesson]\n\ndate=20.12.2026 13:05:00\n[objectives_status]\n';

test('the text of a report, byte for byte', () => {
  expect(pdfDataText(report([]))).toBe(core);
  expect(pdfDataText(report(['EC_7_0_1', 'EC_7_0_3']))).toBe(
    `${core}J_ID.0=EC_7_0_1\nJ_Status.0=c\nJ_Score.0=0\nJ_ID.1=EC_7_0_3\nJ_Status.1=c\nJ_Score.1=0\n`,
  );
});

test('the stored text is read section by section', () => {
  expect(readPdfData('error=0\r\n[core]\r\nSCORE=4=0\r\n\r\n[a b]\r\nJ_ID.0=x\r\n')).toEqual({
    error_header: { error: '0' },
    core: { SCORE: '4=0' },
    'a b': { 'J_ID.0': 'x' },
  });
});

const site = 'https://files.test/content/77';
test.each([
  [`${site}/v2/sourceFiles/a.pdf`, `${site}/v2`],
  [`${site}_tr/document/a.pdf`, `${site}_tr`],
])('the folder of %s', (address, folder) => expect(folderOf(address, 77)).toBe(folder));

test('the settings of a document', () => {
  const file = (items: string) => `<?xml version="1.0"?><config>${items}</config>`;
  const time = '<item name="pageTimeoutTrashold" value="3" />';
  expect(readSettings(file(`${time}<item name="other" value="1"/>`))).toEqual([
    { name: 'pageTimeoutTrashold', value: '3' },
  ]);
  expect(readSettings(file(''))).toEqual([]);
  for (const other of ['<html></html>', 'Not found', ''])
    expect(() => readSettings(other)).toThrow();
});

async function openFirstAidBook(): Promise<UnitRecord> {
  const { activityList } = await activityCheckRegistered(1003);
  const units = activityList.activity!.unitordirectories!.flatMap(({ unit }) => unit ?? []);
  return units.find(({ course }) => course?.contentFormat === 5)!;
}

describe('with a server', () => {
  let server: DevServer;
  beforeAll(async () => {
    server = await startDevServer();
  });
  afterAll(() => server.close());

  test('a document leads to its settings, and a report is read again', async () => {
    const user = await signInSomebody(server);
    store.dispatch(setCustomizationAfterLogin([{ code: 343, value: 1 }]));
    const unit = await openFirstAidBook();
    const settings = await getPdfSettingsDetail(unit.course!.id, unit.playUrl!.playUrl);
    expect(settings.pdfSource).toMatch(/sourceFiles\/document.pdf$/);
    expect(settings.array).toContainEqual({ name: 'navigationEnable', value: '0' });

    const address = [unit.unitID, '7-1', 1, user.userID, 4] as const;
    const sent = report(['EC_7_0_1']);
    expect(await pdfCourseData.setCourseDataPutParam(sent, ...address)).toBe(true);
    const { parsed_aicc_data: stored } = await pdfCourseData.setCourseDataGetParam(...address);
    expect(stored.core).toMatchObject({ LESSON_LOCATION: 'EC_7_0_3', SCORE: '40' });
    expect(stored.objectives_status).toEqual(sent.objectives_status);

    // Whoever has left the activity sends nothing more.
    const before = server.world.logs.courseData.length;
    const gone = { ...sent, ActivityID: 99 };
    expect(await pdfCourseData.setCourseDataPutParam(gone, ...address)).toBe(true);
    expect(server.world.logs.courseData).toHaveLength(before);
  });
});
