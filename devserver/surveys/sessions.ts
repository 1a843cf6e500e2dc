import { inDays } from '../company/courses/when';
import { photoAddress } from '../keys';
import type { World } from '../world';

export const sessionCount = 2;

/** Meetings on days that follow each other, as the pages about surveys get them. */
export const sessionsFrom = (firstDay: number, { colleagues }: World) =>
  Array.from({ length: sessionCount }, (_, index) => ({
    sessionCode: index + 1,
    startDate: inDays(index + firstDay, 9),
    endDate: inDays(index + firstDay, 16),
    halls: [{ hallName: `Room ${index + 1}`, facilityName: ['Harbour House', 'Dock Hall'][index] }],
    instructorList: colleagues
      .slice(index + 3, 5)
      .map(({ userID, userName: name, userSurname: surname }) => ({
        personalInfo: { name, surname, userCode: String(userID), photoURL: photoAddress(userID) },
      })),
  }));
