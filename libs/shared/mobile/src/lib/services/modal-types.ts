import type {
  InputOptionsWithTransform,
  InputOptionsWithoutTransform,
  InputSignal,
  InputSignalWithTransform,
  ModelOptions,
  ModelSignal,
  ɵINPUT_SIGNAL_BRAND_WRITE_TYPE,
} from '@angular/core';

/*
 * Angular gives `input.required<T>()` and `input<T>(initial)` the same type. These overloads mark the second kind
 * with a type argument that nothing else reads, so that the compiler knows what an opener must hand over.
 */
/* eslint-disable @typescript-eslint/no-empty-object-type, @typescript-eslint/no-unused-vars, @typescript-eslint/no-explicit-any */
declare module '@angular/core' {
  interface InputSignal<T, _Kind = unknown> {}
  interface InputSignalWithTransform<T, TransformT, _Kind = unknown> {}
  interface ModelSignal<T, _Kind = unknown> {}

  interface InputFunction {
    <T>(): InputSignal<T | undefined, 'optional'>;
    <T>(initialValue: T, opts?: InputOptionsWithoutTransform<T>): InputSignal<T, 'optional'>;
    <T, TransformT>(
      initialValue: T,
      opts: InputOptionsWithTransform<T, TransformT>,
    ): InputSignalWithTransform<T, TransformT, 'optional'>;
  }

  interface ModelFunction {
    <T>(): ModelSignal<T | undefined, 'optional'>;
    <T>(initialValue: T, opts?: ModelOptions): ModelSignal<T, 'optional'>;
  }
}

type IsOptional<Kind> = [Kind] extends ['optional'] ? true : never;
type HasDefault<Input> =
  | (Input extends ModelSignal<any, infer Kind> ? IsOptional<Kind> : never)
  | (Input extends InputSignal<any, infer Kind> ? IsOptional<Kind> : never)
  | (Input extends InputSignalWithTransform<any, any, infer Kind> ? IsOptional<Kind> : never);

type ValueOf<Input> = Input extends { [ɵINPUT_SIGNAL_BRAND_WRITE_TYPE]: infer Value } ? Value : never;
type InputNames<C> = keyof {
  [K in keyof C as 0 extends 1 & C[K] ? never : C[K] extends InputSignalWithTransform<any, any> ? K : never]: true;
} &
  keyof C;
type RequiredNames<C> = { [K in InputNames<C>]: true extends HasDefault<C[K]> ? never : K }[InputNames<C>];

/** The values for a component's signal inputs. One that is left out, or undefined, keeps its default. */
export type InputsOf<C> = [InputNames<C>] extends [never]
  ? Record<string, never>
  : { [K in InputNames<C>]?: ValueOf<C[K]> } & { [K in RequiredNames<C>]: Exclude<ValueOf<C[K]>, undefined> };

/** What a modal answers with: it says so by a public `ownModal = inject<OwnModal<Result>>(OwnModal)`. */
export type ResultOf<C> = C extends { ownModal: { dismiss(data?: infer Result): void } } ? Result : unknown;

/** The inputs may be left out where none is required. */
export type InputsAnd<C, Options> = [RequiredNames<C>] extends [never]
  ? [inputs?: InputsOf<C>, options?: Options]
  : [inputs: InputsOf<C>, options?: Options];
