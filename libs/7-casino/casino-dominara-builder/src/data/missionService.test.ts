/*
 * Plays the vendor on the message bus and leaves one method without an answer, to show that
 * fetchMission gives no stages at all when either rewards or awards are missing.
 */
import { messageBus } from '@varantis/core-data-stream';

import { ziqniRpcRequestTopic, ziqniRpcResponseTopic } from '../vendor/topics';
import { missionService } from './missionService';

const answers: Record<string, object> = {
  getAchievements: { data: [{ id: 'mission' }] },
  getGraph: { data: { graphs: [{ edges: [{ ordering: 0, tailEntityId: 's0' }] }] } },
  getRewards: { data: [] },
  getAwards: { data: [] },
};

it.each([
  ['nothing', 1],
  ['getRewards', 0],
  ['getAwards', 0],
])('when %s is not answered, the mission has %i stages', async (missing, count) => {
  jest.useFakeTimers();
  const stop = messageBus.on(ziqniRpcRequestTopic, ({ correlationId, method }) => {
    if (method !== missing) messageBus.emit(ziqniRpcResponseTopic, { correlationId, result: answers[method] });
  });
  // Not awaited yet: a missing answer is given up only once the fake clock moves on.
  const mission = missionService.fetchMission('mission');
  await jest.advanceTimersByTimeAsync(30_000);
  expect((await mission).stages).toHaveLength(count);
  stop();
});
