import { encipher, decipher } from '../keys';
import { courseDataFor, storeCourseData } from '../learning/courseData';
import { withSession, type Operations } from './operations';

export const courseDataOperations: Operations = {
  /** Progress in a unit's content, enciphered both ways. */
  GetCourseDataEnc: withSession((person, values, { world, company }) => {
    const learner = { world, company, person };
    const unitID = Number(values.unitID);
    switch (values.command) {
      case 'getParam': {
        const { aicc_sid } = values;
        return encipher(JSON.stringify({ aicc_sid, aicc_data: courseDataFor(learner, unitID) }));
      }
      case 'putParam':
        return String(storeCourseData(learner, unitID, decipher(values.aicc_data ?? '')));
      default:
        throw new Error(`No such command: ${values.command}.`);
    }
  }),
};
