import { testScreens } from '@/testing/brokenRecords';

testScreens('activities');
