/*
 * Reads single fields of the `marlo` slice, such as titles, tabs and active sorts. Each selector
 * passes its field on unchanged, so its readers aren't notified when other fields change. The
 * state is read without a guard, so the slice must be registered first.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { MarloState } from '../reducers/marlo.reducer';

export const getMarloState = createFeatureSelector<MarloState>('marlo');

export const getPageTitle = createSelector(getMarloState, state => state.pageTitle);
export const getMarloNotification = createSelector(getMarloState, state => state.marloNotification);
export const getContactsActiveSort = createSelector(getMarloState, state => state.contactsActiveSort);
export const getTeamMembersActiveSort = createSelector(getMarloState, state => state.teamMembersActiveSort);
export const getInviteesActiveSort = createSelector(getMarloState, state => state.inviteesActiveSort);
/**
 * The contents selectors sort the library by this; an empty value leaves the collection's order.
 */
export const getContentActiveSort = createSelector(getMarloState, state => state.contentActiveSort);
export const getContactTab = createSelector(getMarloState, state => state.contactTab);
export const getExpandedContact = createSelector(getMarloState, state => state.expandedContact);
export const getTaskTab = createSelector(getMarloState, state => state.taskTab);
