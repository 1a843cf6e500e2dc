import { act, screen, waitFor } from '@testing-library/react';
import { Platform } from 'react-native';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { getActivityList } from '@/net/activities';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { feature } from '../feature';

interface CalendarProps {
  value: Date;
  minimumDate?: Date;
  onValueChange: (event: unknown, date: Date) => void;
  onDismiss?: () => void;
}

/** The system's calendar, while it is open. */
let calendar: CalendarProps | undefined;
jest.mock('@react-native-community/datetimepicker', () => ({
  __esModule: true,
  default: function Calendar(props: CalendarProps) {
    const { useEffect } = jest.requireActual('react');
    useEffect(() => {
      calendar = props;
      return () => {
        calendar = undefined;
      };
    });
    return null;
  },
}));
// The tests run as a browser; these are the phones' forms.
jest.mock('@/platform/datePicker', () => jest.requireActual('../../platform/datePicker.tsx'));
jest.mock('@/platform/momentPicker', () => jest.requireActual('../../platform/momentPicker.tsx'));
jest.mock('@/net/activities');
jest.mock('@/net/activityFilters', () => ({
  getActivityCategoryLevel: async () => [],
  getUnitKinds: async () => [],
}));
jest.mock('@/core/session/compulsorySurvey', () => ({
  controlOfSurveyAndNavigate: async () => undefined,
}));

beforeAll(() => registerFeatures([feature]));
afterEach(() => jest.restoreAllMocks());

/** Both systems keep the time of day, and have no day before the earliest. */
function dayInMay(day: number): Date {
  const { value, minimumDate } = calendar!;
  const date = new Date(value);
  date.setFullYear(2026, 4, day);
  return minimumDate && date < minimumDate ? minimumDate : date;
}
async function tell(day: number): Promise<void> {
  await act(async () => calendar!.onValueChange({}, dayInMay(day)));
}

/** An iPhone's calendar tells of each tap; Android's has its own buttons, and tells only of these. */
const systems = {
  ios: {
    choose: (day: number) => tell(day).then(() => press(language.ok)),
    giveUp: (day: number) => tell(day).then(() => press(language.cancel)),
  },
  android: { choose: tell, giveUp: () => act(async () => calendar!.onDismiss!()) },
};

test.each(['ios', 'android'] as const)(
  '%s: days from the calendar narrow a list',
  async (system) => {
    jest.replaceProperty(Platform, 'OS', system);
    const { choose, giveUp } = systems[system];
    const list = jest.mocked(getActivityList).mockReset();
    const activities = { entries: [{ id: 1, title: 'Fire drill' }], received: 1 };
    list.mockResolvedValue({ data: { activityList: { activities, meta: { total: 1 } } } } as never);
    openScreen('ActivityList', {
      screenTitle: 'Mine',
      listType: 0,
      isFilter: true,
      onPressItem() {},
    });
    await press(language.filter);

    await press(language.accommodationStart);
    await choose(4);
    screen.getByText('04/05/2026');
    expect(calendar).toBeUndefined();

    await press(language.accommodationStart);
    expect(calendar!.value.toDateString()).toBe('Mon May 04 2026');
    await giveUp(9);
    screen.getByText('04/05/2026');
    expect(calendar).toBeUndefined();

    await press(language.accommondationEnd);
    expect(calendar!.minimumDate?.toDateString()).toBe('Mon May 04 2026');
    await choose(20);
    screen.getByText('20/05/2026');

    await screen.findByText(`${language.showList} (1)`);
    list.mockClear();
    await press(`${language.showList} (1)`);
    await waitFor(() =>
      expect(list.mock.lastCall?.slice(-2)).toEqual(['2026-05-04', '2026-05-20']),
    );
  },
);
