/*
 * Holds the user's notification preferences for a settings screen and saves the changed ones. The
 * stored preferences and the user's own choices live in two signals, and the lists for push and
 * e-mail are computed by laying the choices over the stored values. A main switch for each channel
 * turns on by itself when one of its preferences is wanted. The constructor only listens to the
 * store; load has to be called to request the data.
 */
import { Directive, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NotificationPreference } from '../../classes/user/notification';
import { NotificationPreferencesFacade } from '../../store/facades/notification-preferences.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { Saving } from '../../utils/saving';

const isWanted = ({ receive_notification }: NotificationPreference) => receive_notification;

/** Which kinds of news reach the user by push, and which by e-mail. */
@Directive()
export abstract class NotificationSettingsBaseComponent {
  private readonly preferencesFacade = inject(NotificationPreferencesFacade);

  private readonly stored = signal<readonly NotificationPreference[]>([]);
  /** By setting. Kept apart, so that a refresh doesn't undo them. */
  private readonly choices = signal<Readonly<Record<number, boolean>>>({});

  protected readonly status = toSignal(this.preferencesFacade.notificationPreferencesStatus$);
  protected readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  protected readonly pushNotifications = computed(() => this.preferencesOf('push_notification'));
  protected readonly emailNotifications = computed(() => this.preferencesOf('email'));
  protected readonly pushSettings = signal(false);
  protected readonly emailSettings = signal(false);
  protected readonly saving = new Saving();

  constructor() {
    this.preferencesFacade.notificationPreferences$
      .pipe(takeUntilDestroyed())
      .subscribe(preferences => this.setupNotifications(preferences));
  }

  load(): void {
    this.preferencesFacade.loadAllNotificationPreferences();
  }

  /**
   * Switching off also chooses false for every push preference. Switching on again doesn't bring
   * the earlier choices back: each stays off until it is chosen anew.
   */
  togglePushNotifications(): void {
    this.pushSettings.update(isOn => !isOn);
    if (!this.pushSettings()) {
      this.choose(this.pushNotifications(), false);
    }
  }

  toggleEmailNotifications(): void {
    this.emailSettings.update(isOn => !isOn);
    if (!this.emailSettings()) {
      this.choose(this.emailNotifications(), false);
    }
  }

  choose(preferences: readonly NotificationPreference[], isOn: boolean): void {
    const chosen = Object.fromEntries(preferences.map(({ notification_setting }) => [notification_setting, isOn]));
    // Merged into a new object, so that choices for other settings are kept, a later choice for
    // the same setting wins, and the computed lists notice the change.
    this.choices.update(earlier => ({ ...earlier, ...chosen }));
  }

  saveNotificationPreferences(): void {
    const user = this.marloUser();
    // Until the preferences are loaded, there is nothing reliable to compare or send, so the call
    // does nothing.
    if (!user || this.status() !== 'loaded') {
      return;
    }
    // Sends only settings the user has chosen, with their current value, even if it equals the
    // stored one. Untouched settings are left out.
    const changes = [...this.pushNotifications(), ...this.emailNotifications()]
      .filter(({ notification_setting }) => notification_setting in this.choices())
      .map(({ notification_setting, receive_notification }) => ({ notification_setting, receive_notification }));
    this.saving.once(
      () => this.preferencesFacade.updateNotificationPreferences(user.pk, changes),
      () => this.onSaved(),
      () => this.notifyOfRefusal(),
    );
  }

  /** Only the user turns a switch off. */
  private setupNotifications(preferences: readonly NotificationPreference[]): void {
    // This must come first, as the two calls below read the lists computed from it.
    this.stored.set(preferences);
    this.preTogglePushNotifications();
    this.preToggleEmailNotifications();
  }

  private preTogglePushNotifications(): void {
    // A refresh can turn the switch on but not off. After the user has switched it off, the
    // choices of false keep it off, unless the refresh brings a wanted setting that has no choice
    // yet.
    this.pushSettings.update(isOn => isOn || this.pushNotifications().some(isWanted));
  }

  private preToggleEmailNotifications(): void {
    this.emailSettings.update(isOn => isOn || this.emailNotifications().some(isWanted));
  }

  /**
   * A choice of false has to win over a stored true, so only a missing choice falls back to the
   * stored value.
   */
  private preferencesOf(channel: NotificationPreference['notification_type']): NotificationPreference[] {
    return this.stored()
      .filter(({ notification_type }) => notification_type === channel)
      .map(stored => ({
        ...stored,
        receive_notification: this.choices()[stored.notification_setting] ?? stored.receive_notification,
      }));
  }

  protected abstract onSaved(): void;
  protected abstract notifyOfRefusal(): void;
}
