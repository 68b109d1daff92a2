import texts from '../../../../../src/i18n/en.json';
import { ContactType } from '../contacts/contact-types';
import { TaskType, TeamCareTaskType } from '../task-types';
import { DEMO_MLM, DEMO_ORVITTA, DEMO_WELLOA } from './demo-mlms';
import { GARNOCK, LUMBROOK, QUENBY, SORVANE_MLM } from './integrated-mlms';
import { MLM } from './mlm';
import { MLMS, findMLM, getMLMForUser } from './mlms';
import { OTHER_MLM, nonIntegratedMLM } from './non-integrated-mlms';
import { AUBREL, SORVANE_WHITELABEL } from './white-labeled-mlms';

const { existsSync } = (
  globalThis as unknown as { process: { getBuiltinModule(name: string): { existsSync(path: string): boolean } } }
).process.getBuiltinModule('node:fs');

describe('the firm of a user', () => {
  it.each<[string | null | undefined, MLM]>([
    ['aubrel', AUBREL],
    ['vq', SORVANE_WHITELABEL],
    ['Aubrel', OTHER_MLM],
    [undefined, OTHER_MLM],
    [null, OTHER_MLM],
    ['', OTHER_MLM],
    [OTHER_MLM.id, OTHER_MLM],
    ['nobody_knows_it', OTHER_MLM],
    ['demo_demo_orvitta', DEMO_ORVITTA],
    ['demo_nobody_knows_it', DEMO_MLM],
    ['my_demo_firm', DEMO_MLM],
    ['Demo_firm', OTHER_MLM],
  ])('is found for %s', (id, mlm) => {
    expect(getMLMForUser(id)).toBe(mlm);
  });

  it('has no record of its own where only the fallbacks hold', () => {
    expect(findMLM('demo_nobody_knows_it')).toBeUndefined();
    expect(findMLM(OTHER_MLM.id)).toBeUndefined();
  });
});

describe('firm records', () => {
  it('have ids that no other record has', () => {
    const ids = [OTHER_MLM, ...MLMS].map(({ id }) => id);
    expect(ids.filter((id, index) => ids.indexOf(id) !== index)).toEqual([]);
  });

  it('name only texts that exist', () => {
    const keys = [OTHER_MLM, ...MLMS].flatMap(mlm => [
      mlm.appName,
      mlm.backendName,
      mlm.userIDPlaceholder,
      mlm.consultantName,
      mlm.partnerLeadNameKey,
      mlm.learningName,
      mlm.learningNameToday,
      mlm.learningNameComplete,
      mlm.contentDisclaimer,
      mlm.contentFieldCheckDisclaimer,
      mlm.shareToLinkLabel,
      mlm.prospectingDisabledDisclaimer?.disclaimerLabel,
      mlm.prospectingDisabledDisclaimer?.disclaimerLinkText,
      mlm.contactCustomLabelMapping?.label,
      ...mlm.contactTypeLabelMappings.map(({ label }) => label),
      ...(mlm.taskTypeLabelMappings ?? []).map(({ label }) => `task_type.${label}`),
      mlm.upcomingOrderName && `upcoming_order_next.${mlm.upcomingOrderName}`,
    ]);
    expect([...new Set(keys)].filter(key => key && !(key in texts))).toEqual([]);
  });

  it('name the app', () => {
    expect([OTHER_MLM, ...MLMS].filter(({ appName }) => !appName)).toEqual([]);
  });

  it('name only pictures that exist', () => {
    const pictures = MLMS.flatMap(({ logo, logoSquare }) => [logo, logoSquare]).filter(picture => !!picture);
    expect(pictures.length).toBeGreaterThan(50);
    expect(pictures.filter(picture => !existsSync(`src${picture}`))).toEqual([]);
  });

  it('begin with the template, which a firm fills and overrides', () => {
    expect(LUMBROOK).toMatchObject({
      id: 'lumbrook',
      name: 'Lumbrook',
      themeClass: 'lumbrook',
      logoSquare: '/assets/img/third_party/mlms/lumbrook_square.svg',
      signupAllowed: false,
    });
    expect(SORVANE_MLM.themeClass).toBeUndefined();
    expect(QUENBY.teamCareTaskTypes).toBeUndefined();
    expect(GARNOCK.contactTypeLabelMappings[1]).toEqual({
      contactType: ContactType.Sponsor_Downline,
      label: 'level_1_consultant',
    });
  });

  it('keep a firm without a back office so, whatever its entry says', () => {
    const entry = { ...AUBREL, id: 'new', signupAllowed: false };
    expect(nonIntegratedMLM(entry)).toMatchObject({
      id: 'new',
      logo: AUBREL.logo,
      integration: false,
      signupAllowed: true,
      customerContactTypes: [ContactType.Non_Integrated_Customer],
      teamCareTaskTypes: TeamCareTaskType,
    });
    expect(entry.integration).toBe(true);
  });

  it('offer the firms that take new users, those with a back office first', () => {
    const names = MLMS.filter(({ signupAllowed }) => signupAllowed).map(({ name }) => name);
    expect(names.slice(0, 3)).toEqual(['Sorvane', 'Orvitta', 'Dravik']);
    expect(names).toContain('Vessaline');
    expect(names).not.toContain('Lumbrook');
    expect(names).not.toContain('Ylvane');
    expect(names.filter(name => name === 'Welloa')).toHaveLength(1);
  });

  it('give the demo accounts the kinds of care that they show', () => {
    expect(DEMO_ORVITTA.ordersTaskTypes).toHaveLength(21);
    expect(DEMO_ORVITTA.ordersTaskTypes?.[10]).toBe(TaskType.Reconnect);
    expect(DEMO_WELLOA.upcomingOrderName).toBe('Autoship');
  });
});
