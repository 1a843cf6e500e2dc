import { getAiccIds } from './courseData';
import { asLines, readVideoData, videoDataText } from './courseDataText';
import { readWebVtt } from './webVtt';

test('the text of a report, byte for byte', () => {
  const report = asLines({
    lessonStatus: 'C',
    lessonLocation: '120',
    score: '100',
    time: '00:02:00',
    date: '20.12.2026 10:15:00',
  });
  expect(videoDataText(report)).toBe(
    '[core]\r\nlesson_status=C\r\nlesson_location=120\r\nscore=100\r\ntime=00:02:00\r\n' +
      '[core_lesson]\r\n\r\ndate=20.12.2026 10:15:00\r\n[objectives_status]\n  ',
  );
});

test.each(['\n', '\r\n', '\r'])('the stored text is read with any line end (%j)', (end) => {
  const lines = ['error=0', '[core]', 'LESSON_LOCATION=95', 'SCORE=40', '[core_lesson]', 'date=1'];
  expect(readVideoData(lines.join(end))).toEqual({
    LESSON_LOCATION: '95',
    SCORE: '40',
    date: '1',
  });
  expect(() => readVideoData('error=1')).toThrow();
});

test.each([
  ['aiccSystemId=A1,interactionId=77', { aiccSystemId: 'A1', interactionId: '77' }],
  ['aiccSystemId=A1', { aiccSystemId: null, interactionId: null }],
  [undefined, { aiccSystemId: null, interactionId: null }],
  ['A1,interactionId=77', { aiccSystemId: undefined, interactionId: '77' }],
])('the ids in %j', (windowParams, ids) => {
  expect(getAiccIds({ playUrl: 'v1', windowParams })).toEqual(ids);
  expect(getAiccIds(undefined)).toEqual({});
});

test('subtitles are read without their markup', () => {
  const file = `WEBVTT - Fire

NOTE 00:01 --> later

1
00:01.500 --> 00:03.000 line:90%
<v Ayşe>Keep <i>calm</i>
and leave &amp; close the door

01:00:00.000 --> 01:00:02.250
Done
`;
  const cues = [
    { start: 1500, end: 3000, part: 'Keep calm and leave & close the door' },
    { start: 3_600_000, end: 3_602_250, part: 'Done' },
  ];
  expect(readWebVtt(file)).toEqual(cues);
  expect(readWebVtt(file.replaceAll('\n', '\r\n'))).toEqual(cues);
});
