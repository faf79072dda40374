import { getOrigin } from './getOrigin';
import type { PageMessage } from './types';

/** An advertisement's frame may post without end. */
const MAX_QUESTIONS = 100;

interface Question {
  word: string;
  answer(address: string): void;
}

/** Posts the word before the page does anything, and again when an iPhone brings the page back as it was left. */
const createArrivalScript = (word: string) => `(function (arrive) {
  arrive();
  window.addEventListener('pageshow', function (event) { if (event.persisted) arrive(); });
})(function () { window.ReactNativeWebView.postMessage(${JSON.stringify(word)}); });`;

/**
 * Every frame of a page can post, and phones don't tell which one did: an iPhone names the sender's address, Android only
 * its origin. But the app's scripts run in the page itself, and in none of its frames. So for each message the page is
 * asked where it is, by a word that no frame can know. Only what comes from there is delivered.
 */
export function createSenders(run: (script: string) => void, deliver: (message: PageMessage) => void) {
  let questions: Question[] = [];
  const arrival = crypto.randomUUID();
  let arrivals = 0;

  const askPage = () =>
    new Promise<string>((answer) => {
      const word = crypto.randomUUID();
      questions = [...questions, { word, answer }].slice(-MAX_QUESTIONS);
      run(`window.ReactNativeWebView.postMessage(${JSON.stringify(word)} + location.href)`);
    });

  /**
   * The address of the page that is open now. Empty if another page has come before the answer: it would speak for the
   * one that has just left. Stays pending if the page won't say.
   */
  const findPage = async () => {
    const before = arrivals;
    const address = await askPage();
    return arrivals === before ? address : '';
  };

  const receive = async ({ text, url }: PageMessage) => {
    if (text === arrival) {
      arrivals += 1;
      return;
    }
    const origin = getOrigin(url);
    if (!origin) return;
    const index = questions.findIndex(({ word }) => text.startsWith(word));
    if (index < 0) {
      const address = await askPage();
      if (getOrigin(address) === origin) deliver({ text, url: address });
      return;
    }
    const { word, answer } = questions[index];
    // Answers come in turn: those before this one were kept back by a page that has gone.
    questions = questions.slice(index + 1);
    const address = text.slice(word.length);
    if (getOrigin(address) === origin) answer(address);
  };

  return { script: createArrivalScript(arrival), findPage, receive };
}
