import { testScreens } from '@/testing/brokenRecords';

testScreens('others');
