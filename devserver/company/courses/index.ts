import type { Company } from '../companies';
import { assignments } from './assignments';
import { english } from './english';
import { exams } from './exams';
import { heights } from './heights';
import type { Activity } from './model';
import { office } from './office';
import { onboarding } from './onboarding';
import { operations } from './operations';
import { people } from './people';
import { safety } from './safety';
import { sayFor } from './say';

/** The training that a company offers. Its dates count from now. */
export const activitiesOf = (company: Company): Activity[] =>
  [
    onboarding,
    ...safety,
    ...office,
    ...people,
    ...operations,
    ...heights,
    english,
    exams,
    assignments,
  ].map((make) => make(sayFor(company), company));
