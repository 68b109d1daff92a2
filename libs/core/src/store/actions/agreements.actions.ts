/*
 * Defines the messages by which agreements and partner agreements are loaded and changed through
 * the store. A request is answered by a success that carries records or by an error that carries
 * the cause, and the three are tied together by name alone. Listeners tell actions apart by the
 * `type` string, which `ofAction` collects from the classes themselves. Partner agreements can
 * only be loaded here, while agreements can also be added, updated and deleted.
 */
import { Action } from '@ngrx/store';
import { Agreement, PartnerAgreement } from '../../classes/user/agreement';

/**
 * Each string must stay unique across the whole store, since `ofAction` compares nothing else: two
 * classes with one string would both pass a filter meant for either.
 */
export const LOAD_ALL_PARTNER_AGREEMENTS = '[PARTNER_AGREEMENT] LOAD_ALL_PARTNER_AGREEMENTS';
export const LOAD_ALL_PARTNER_AGREEMENTS_SUCCESS = '[PARTNER_AGREEMENT] LOAD_ALL_PARTNER_AGREEMENTS_SUCCESS';
export const LOAD_ALL_PARTNER_AGREEMENTS_ERROR = '[PARTNER_AGREEMENT] LOAD_ALL_PARTNER_AGREEMENTS_ERROR';

export const LOAD_ALL_AGREEMENTS = '[AGREEMENT] LOAD_ALL_AGREEMENTS';
export const LOAD_ALL_AGREEMENTS_SUCCESS = '[AGREEMENT] LOAD_ALL_AGREEMENTS_SUCCESS';
export const LOAD_ALL_AGREEMENTS_ERROR = '[AGREEMENT] LOAD_ALL_AGREEMENTS_ERROR';
export const UPDATE_AGREEMENT = '[AGREEMENT] UPDATE_AGREEMENT';
export const UPDATE_AGREEMENT_SUCCESS = '[AGREEMENT] UPDATE_AGREEMENT_SUCCESS';
export const UPDATE_AGREEMENT_ERROR = '[AGREEMENT] UPDATE_AGREEMENT_ERROR';
/**
 * The many-record variants have types of their own, so a listener for the single update does not
 * see a bulk one and has to name both classes to catch both.
 */
export const UPDATE_MANY_AGREEMENT = '[AGREEMENT] UPDATE_MANY_AGREEMENT';
export const UPDATE_MANY_AGREEMENT_SUCCESS = '[AGREEMENT] UPDATE_MANY_AGREEMENT_SUCCESS';
export const UPDATE_MANY_AGREEMENT_ERROR = '[AGREEMENT] UPDATE_MANY_AGREEMENT_ERROR';
export const ADD_AGREEMENT = '[AGREEMENT] ADD_AGREEMENT';
export const ADD_AGREEMENT_SUCCESS = '[AGREEMENT] ADD_AGREEMENT_SUCCESS';
export const ADD_AGREEMENT_ERROR = '[AGREEMENT] ADD_AGREEMENT_ERROR';
export const ADD_MANY_AGREEMENT = '[AGREEMENT] ADD_MANY_AGREEMENT';
export const ADD_MANY_AGREEMENT_SUCCESS = '[AGREEMENT] ADD_MANY_AGREEMENT_SUCCESS';
export const ADD_MANY_AGREEMENT_ERROR = '[AGREEMENT] ADD_MANY_AGREEMENT_ERROR';
export const DELETE_AGREEMENT = '[AGREEMENT] DELETE_AGREEMENT';
export const DELETE_AGREEMENT_SUCCESS = '[AGREEMENT] DELETE_AGREEMENT_SUCCESS';
export const DELETE_AGREEMENT_ERROR = '[AGREEMENT] DELETE_AGREEMENT_ERROR';

export class LoadAllPartnerAgreements implements Action {
  /**
   * A readonly field set from a constant keeps the literal type, which lets a `switch` on `type`
   * narrow a union of actions to the right class.
   */
  readonly type = LOAD_ALL_PARTNER_AGREEMENTS;
}

export class LoadAllPartnerAgreementsSuccess implements Action {
  readonly type = LOAD_ALL_PARTNER_AGREEMENTS_SUCCESS;
  /**
   * The list comes first and `requestedAt` may be left out, so a reader of that field has to cope
   * with undefined.
   */
  constructor(
    readonly partnerAgreements: PartnerAgreement[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllPartnerAgreementsError implements Action {
  readonly type = LOAD_ALL_PARTNER_AGREEMENTS_ERROR;
  /** The error's message where it has one. */
  readonly error: unknown;
  constructor(error: unknown) {
    // The optional chaining is needed because `typeOf` builds the class without arguments, and
    // reading `message` of undefined would throw. An Error with the message 'Offline' is stored as
    // 'Offline'; a plain string has no message and is stored as it is. `||` also makes an Error
    // with an empty message fall back to the whole object.
    this.error = (error as Error | undefined)?.message || error;
  }
}

export class LoadAllAgreements implements Action {
  readonly type = LOAD_ALL_AGREEMENTS;
}

export class LoadAllAgreementsSuccess implements Action {
  readonly type = LOAD_ALL_AGREEMENTS_SUCCESS;
  constructor(
    readonly agreements: Agreement[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllAgreementsError implements Action {
  readonly type = LOAD_ALL_AGREEMENTS_ERROR;
  /**
   * Keeps the cause just as it was given, unlike the partner agreements' error, so a reader may
   * meet an Error object here and must narrow it first.
   */
  constructor(readonly error: unknown) {}
}

export class UpdateAgreement implements Action {
  readonly type = UPDATE_AGREEMENT;
  constructor(readonly agreement: Agreement) {}
}

export class UpdateAgreementSuccess implements Action {
  readonly type = UPDATE_AGREEMENT_SUCCESS;
  constructor(readonly agreement: Agreement) {}
}

export class UpdateAgreementError implements Action {
  readonly type = UPDATE_AGREEMENT_ERROR;
  constructor(readonly error: unknown) {}
}

export class UpdateManyAgreement implements Action {
  readonly type = UPDATE_MANY_AGREEMENT;
  /**
   * Readonly guards the field, not the array: the action holds the caller's own list, so changing
   * that list after the dispatch changes what listeners see.
   */
  constructor(readonly agreements: Agreement[]) {}
}

export class UpdateManyAgreementSuccess implements Action {
  readonly type = UPDATE_MANY_AGREEMENT_SUCCESS;
  constructor(readonly agreements: Agreement[]) {}
}

export class UpdateManyAgreementError implements Action {
  readonly type = UPDATE_MANY_AGREEMENT_ERROR;
  constructor(readonly error: unknown) {}
}

export class AddAgreement implements Action {
  readonly type = ADD_AGREEMENT;
  constructor(readonly agreement: Agreement) {}
}

export class AddAgreementSuccess implements Action {
  readonly type = ADD_AGREEMENT_SUCCESS;
  /**
   * Has the same shape as the request, so only `type` tells a listener whether the agreement was
   * asked for or has been added.
   */
  constructor(readonly agreement: Agreement) {}
}

export class AddAgreementError implements Action {
  readonly type = ADD_AGREEMENT_ERROR;
  constructor(readonly error: unknown) {}
}

export class AddManyAgreement implements Action {
  readonly type = ADD_MANY_AGREEMENT;
  constructor(readonly agreements: Agreement[]) {}
}

export class AddManyAgreementSuccess implements Action {
  readonly type = ADD_MANY_AGREEMENT_SUCCESS;
  constructor(readonly agreements: Agreement[]) {}
}

export class AddManyAgreementError implements Action {
  readonly type = ADD_MANY_AGREEMENT_ERROR;
  constructor(readonly error: unknown) {}
}

export class DeleteAgreement implements Action {
  readonly type = DELETE_AGREEMENT;
  /**
   * Takes the whole agreement and not just a key, so a listener can pick from it whatever
   * identifies the record.
   */
  constructor(readonly agreement: Agreement) {}
}

export class DeleteAgreementSuccess implements Action {
  readonly type = DELETE_AGREEMENT_SUCCESS;
  constructor(readonly agreement: Agreement) {}
}

export class DeleteAgreementError implements Action {
  readonly type = DELETE_AGREEMENT_ERROR;
  /**
   * Does not say which agreement failed; a listener that needs to know has to remember it from the
   * request.
   */
  constructor(readonly error: unknown) {}
}
