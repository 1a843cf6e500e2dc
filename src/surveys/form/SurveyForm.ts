/*
 * The form keeps an immutable state of answers and visibility, replaces it on each change and then
 * tells its listeners. The hooks at the end subscribe components to one slice of it, and React
 * compares the slices by identity. So whatever a change doesn't touch has to remain the same
 * object, or its readers would redraw.
 */
import { useSyncExternalStore } from 'react';
import { createListeners } from '@/core/listeners';
import type { ConnectionRule } from '@/core/rules/surveyQuestions';
import type { AnsweredSurveyQuestion, SurveyQuestion, SurveyRecord } from '../records';
import { choose, settle, storedAnswers, type FormAnswer, type FormState } from './answers';
import { convertQuestions } from './convertQuestions';

/** The questions of a survey with their answers: a change of one redraws only that question. */
export class SurveyForm {
  /**
   * A place is an index into this list, and answers and isShown run parallel to it. Repeated
   * questions share a questionNo, so the place tells them apart.
   */
  readonly questions: readonly SurveyQuestion[];
  readonly #rules: readonly ConnectionRule[];
  readonly #listeners = createListeners();
  readonly #stored: FormState;
  #state: FormState;

  constructor(record: Omit<SurveyRecord, 'survey'>) {
    this.questions = convertQuestions(record);
    this.#rules = record.connectedQuestions;
    this.#stored = settle(this.#rules, storedAnswers(this.questions, record));
    this.#state = this.#stored;
  }

  /**
   * These are arrow fields so that they can be passed to useSyncExternalStore unbound, with an
   * identity that stays the same between renders.
   */
  subscribe = (listener: () => void) => this.#listeners.subscribe(listener);
  /**
   * This compares identity, not content: an option chosen and taken back still counts as a change.
   */
  isChanged = (): boolean => this.#state !== this.#stored;
  isShown = (): readonly boolean[] => this.#state.isShown;
  answerAt = (place: number): FormAnswer => this.#state.answers[place]!;

  choose(place: number, optionCode: number): void {
    const { answers } = this.#state;
    this.#change(choose(this.#rules, answers, place, this.questions[place]!, optionCode));
  }

  write(place: number, userComment: string): void {
    // The other answers keep their objects, so their fields don't redraw while one is typed in.
    const answers = this.#state.answers.map((answer, index) =>
      index === place ? { ...answer, userComment } : answer,
    );
    this.#change({ ...this.#state, answers });
  }

  answeredQuestions(): AnsweredSurveyQuestion[] {
    const { answers, isShown } = this.#state;
    return this.questions.map((question, place) => ({
      ...question,
      ...answers[place]!,
      isPassive: !isShown[place],
    }));
  }

  #change(next: FormState): void {
    const { isShown } = this.#state;
    // An equal list is swapped for the old one, since a new array would redraw the readers of
    // useShown on each keystroke.
    const isSame = next.isShown.every((shown, place) => shown === isShown[place]);
    this.#state = { ...next, isShown: isSame ? isShown : next.isShown };
    this.#listeners.tell();
  }
}

export const useShown = (form: SurveyForm): readonly boolean[] =>
  useSyncExternalStore(form.subscribe, form.isShown);

export const useChanged = (form: SurveyForm): boolean =>
  useSyncExternalStore(form.subscribe, form.isChanged);

export const useFormAnswer = (form: SurveyForm, place: number): FormAnswer =>
  useSyncExternalStore(form.subscribe, () => form.answerAt(place));
