import { testScreens } from './brokenRecords';

testScreens('others');
