import type { RouteName } from '../../src/core/navigation/routes';
import { openApp, seen } from '../phone';
import { addReader, open, signIn, tabs } from '../signIn';
import type { Findings } from './measure';

const visits: [route: RouteName, params: object][] = [
  ['ActivityDetail', { activityId: 1003 }],
  ['Profile', {}],
  ['Leaderboards', {}],
  ['SocialgroupContent', { socialgroupId: 501 }],
  ['LearningPathDetail', { id: 402 }],
  ['Settings', {}],
  ['Notifications', {}],
  ['SurveyList', {}],
  ['Awards', {}],
  ['ActivityDetail', { activityId: 1001 }],
];

/** What stays in memory when 50 screens were opened and left, and then 50 more. */
export default async function memory(): Promise<Findings> {
  const { page, server, close } = await openApp();
  try {
    await signIn(page, addReader(server));
    const tools = await page.context().newCDPSession(page);
    await tools.send('Performance.enable');
    const measure = async () => {
      // The last screen is still on its way out.
      await page.waitForTimeout(1000);
      // What one collection frees lets go of more.
      for (let round = 0; round < 3; round++) await tools.send('HeapProfiler.collectGarbage');
      const { metrics } = await tools.send('Performance.getMetrics');
      const value = (name: string) => metrics.find((metric) => metric.name === name)?.value ?? 0;
      return `${(value('JSHeapUsedSize') / 1e6).toFixed(1)} MB, ${value('Nodes')} nodes`;
    };
    const visitAll = async () => {
      for (let round = 0; round < 5; round++)
        for (const [route, params] of visits) {
          await open(page, route, params);
          await page.waitForTimeout(400);
          await open(page, 'Home', { screen: 'MainScreen' });
          await seen(tabs(page));
        }
    };
    const found: Findings = { 'at home': await measure() };
    await visitAll();
    found['after 50 screens'] = await measure();
    await visitAll();
    found['after 100 screens'] = await measure();
    return found;
  } finally {
    await close();
  }
}
