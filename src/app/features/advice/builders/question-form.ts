import {
  type AbstractControl,
  FormArray,
  FormControl,
  FormGroup,
  type ValidatorFn,
  Validators,
} from '@angular/forms';
import { DateHelper } from '@core/helpers/date-helper';
import dayjs from 'dayjs';
import { mapValues } from 'es-toolkit/object';
import { NONE, QuestionCode, type QuestionItem } from '../models/questionnaire';
import type { QuestionnaireFormValues } from './questionnaire-factory';

export type QuestionForm = FormGroup<Record<string, AbstractControl>>;

/**
 * One control per question of a screen, named by its code.
 * @param children The answer that limits the number of dependent children.
 */
export function buildQuestionForm(items: readonly QuestionItem[], children: unknown): QuestionForm {
  return new FormGroup(Object.fromEntries(items.map((item) => [item.code, buildControl(item, children)])));
}

/** While "none" is ticked the other boxes are disabled, and its list of values is `[true]`. */
export const readQuestionForm = (form: QuestionForm): QuestionnaireFormValues =>
  mapValues(form.controls, ({ value }): unknown =>
    dayjs.isDayjs(value) ? DateHelper.formatYYYYMMDD(value) : value,
  );

function buildControl(item: QuestionItem, children: unknown): AbstractControl {
  const { code, type, answerValue, validators } = item;
  if (type === 'multiple_choice') return buildBoxes(item);
  const value =
    type === 'date' && typeof answerValue === 'string' ? DateHelper.createDate(answerValue) : answerValue;
  const isLimited = code === QuestionCode.DEPENDENT_CHILDREN && typeof children === 'number';
  const ownRules = Validators.compose(validators);
  const control = new FormControl(
    value,
    (field) => ownRules?.(field) ?? (isLimited ? Validators.max(children)(field) : null),
  );
  // A stored answer that no longer holds says why at once.
  if (value !== null && control.invalid) control.markAsTouched();
  return control;
}

const atLeastOne: ValidatorFn = ({ value }) =>
  (value as boolean[]).includes(true) ? null : { required: true };

function buildBoxes({ choices = [], answerValue }: QuestionItem): FormArray<FormControl<boolean | null>> {
  const ticked: unknown[] = Array.isArray(answerValue) ? answerValue : [];
  const boxes = choices.map(({ code }) => new FormControl(ticked.includes(code)));
  const [none, ...others] = boxes;
  const exclude = (isNone: boolean | null): void => {
    for (const box of others) {
      if (isNone) box.reset({ value: false, disabled: true });
      else box.enable();
    }
  };
  exclude(ticked.includes(NONE));
  none?.valueChanges.subscribe(exclude);
  return new FormArray(boxes, atLeastOne);
}
