import { keepTrying, noteAnswer, noteNoAnswer } from "./keepTrying";

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.runAllTimers();
  jest.useRealTimers();
});

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

/** Of a service that half works: the next request gets an answer again. */
function answerAgain() {
  noteNoAnswer("half working");
  noteAnswer("half working");
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

test("a service that answers now and then wakes nobody more often than he would try by himself", async () => {
  const load = jest.fn(() => pause(50).then(() => Promise.reject({ code: "ERR_NETWORK" })));
  const giveUp = keepTrying(load);
  await pass(300);
  const byItself = load.mock.calls.length;
  load.mockClear();
  const answers = setInterval(answerAgain, 1000);
  await pass(300);
  expect(load.mock.calls.length).toBeLessThanOrEqual(byItself);
  clearInterval(answers);
  giveUp();
});

test("a return is told at once, and one that follows it closely a little later", async () => {
  const load = jest.fn(() => new Promise(() => undefined));
  const giveUp = keepTrying(load);
  answerAgain();
  expect(load).toHaveBeenCalledTimes(2);
  answerAgain();
  expect(load).toHaveBeenCalledTimes(2);
  await pass(15);
  expect(load).toHaveBeenCalledTimes(3);
  giveUp();
});
