import { expect, it } from 'vitest';
import { writeScenes } from './scenes.ts';

it('writes talks in the order of play, chapters and letters, each line beside its source', () => {
  const passages = writeScenes('de').split('\n== ');
  const meeting = passages.find((passage) => passage.startsWith('talk filo_first\n'))!;
  const question = 'content/people/filo/de.ts\tsmith (business)\t„Was willst du?“\t「何の用だ」';
  const [, answer] = meeting.split(question);
  expect(answer).toMatch(/^\ncontent\/people\/filo\/de\.ts\t {2}answer\t„Handeln natürlich\./);
  expect(passages.some((passage) => passage.startsWith('chapter prologue\n'))).toBe(true);
  // Each of its lines stands in another talk, too.
  expect(passages.some((passage) => passage.startsWith('talk personal_1001_retire_alone\n'))).toBe(true);
  expect(passages.some((passage) => passage.includes('\tニナの護衛で、次の荷を運びたいの。'))).toBe(true);
});
