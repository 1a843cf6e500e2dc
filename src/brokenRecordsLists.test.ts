import { testScreens } from '@/testing/brokenRecords';

testScreens('lists');
