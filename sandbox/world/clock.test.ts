/*
 * Pins down how Clock orders tasks, follows real time, survives tasks that throw and draws its
 * numbers. The tests need Jest's modern fake timers to be on already, because Date.now() has to
 * move together with the timers. Frozen clocks are moved by advance alone, running ones by Jest's
 * time.
 */
import { Clock, HOUR_MS } from './clock';

it('runs tasks in the order of their time, each at its own moment, in one long step', () => {
  const clock = new Clock({ frozen: true });
  const start = clock.now();
  const ran: string[] = [];
  const note = (name: string) => () => void ran.push(`${name} ${clock.now() - start}`);
  clock.after(300, note('last'));
  // Added while the clock reads 100, so it is due at 150 and still runs within the same step,
  // ahead of the tasks at 200.
  clock.after(100, () => clock.after(50, note('nested')));
  clock.after(200, note('first'));
  clock.after(200, note('second'));
  // The second pair of parentheses calls the returned cancel function at once.
  clock.after(250, note('cancelled'))();
  // One millisecond past the step, while the task at exactly 300 still runs.
  clock.after(301, note('later'));

  jest.advanceTimersByTime(HOUR_MS);
  expect(ran).toEqual([]);
  clock.advance(300);
  expect(ran).toEqual(['nested 150', 'first 200', 'second 200', 'last 300']);
});

it('follows the real time while it runs, also after a jump and a pause', () => {
  const clock = new Clock();
  const start = clock.now();
  const task = jest.fn();
  clock.after(1000, task);
  clock.advance(600);
  clock.freeze();
  jest.advanceTimersByTime(HOUR_MS);
  clock.resume();
  // The jump used up 600 of the 1000 ms and the frozen hour none, so 400 remain.
  jest.advanceTimersByTime(399);
  expect(task).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(task).toHaveBeenCalledTimes(1);
  expect(clock.now() - start).toBe(1000);
});

it('keeps running after a task has thrown', () => {
  const logged = jest.spyOn(console, 'error').mockImplementation();
  const clock = new Clock();
  const task = jest.fn();
  clock.after(10, () => JSON.parse('{'));
  clock.after(20, task);
  jest.advanceTimersByTime(20);
  expect([logged.mock.calls.length, task.mock.calls.length]).toEqual([1, 1]);
});

it('finishes a step in which a task throws, and then reports it', () => {
  const clock = new Clock({ frozen: true });
  const task = jest.fn();
  clock.after(10, () => JSON.parse('{'));
  clock.after(20, task);
  expect(() => clock.advance(30)).toThrow(SyntaxError);
  expect(task).toHaveBeenCalledTimes(1);
});

it('never passes a task that has yet to run, however late the real timer is', () => {
  const clock = new Clock();
  const start = clock.now();
  const seen: number[] = [];
  const look = () => void seen.push(clock.now() - start);
  clock.after(100, look);
  // Moves the date without firing timers, which imitates a timer that is 50 ms late.
  jest.setSystemTime(start + 150);
  look();
  clock.advance(0);
  look();
  expect(seen).toEqual([100, 100, 150]);
});

it('loses no time to a slow task', () => {
  const clock = new Clock();
  clock.after(100, () => jest.setSystemTime(Date.now() + 40));
  jest.advanceTimersByTime(100);
  expect(clock.now()).toBe(Date.now());
});

it('draws the same numbers for a seed and a name, whatever else is drawn', () => {
  const goals = (clock: Clock) => [clock.chance('goal'), clock.chance('goal')];
  const expected = goals(new Clock());
  const clock = new Clock();
  clock.chance('spin');
  expect(goals(clock)).toEqual(expected);
  // These are the third and fourth draws of "goal"; only a reset returns to the first.
  expect(goals(clock)).not.toEqual(expected);
  clock.reset();
  expect(goals(clock)).toEqual(expected);
  expect(goals(new Clock({ seed: 1 }))).not.toEqual(expected);
});
