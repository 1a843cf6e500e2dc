import { testScreens } from './brokenRecords';

testScreens('courses');
