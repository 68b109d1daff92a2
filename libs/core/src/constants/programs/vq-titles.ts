/** The titles as the back end writes them. */
export enum VQTitle {
  C_I = 'C*',
  C = 'C',
  EC = 'EC',
  LI_EC = 'LI EC',
  LII_EC = 'LII EC',
  LIII_EC = 'LIII EC',
  LIV_EC = 'LIV EC',
  LV_EC = 'LV EC',
  Premier_EC = 'Premier EC',
  Elite_EC = 'Elite EC',
  VQX_EC = 'VQx',
  LI_EC_VQX = 'LI EC-VQX',
}

/** The figures by which a title is earned. */
export interface VQTitleFigures {
  sv: number;
  psqv: number;
  ec_legs: number;
  lv_ec_legs: number;
}

/** A rung of the ladder, with the figures that it takes at least. */
export interface VQTitleRanking extends VQTitleFigures {
  rank: number;
  /** A text key. */
  title: string;
}

/** Ranks have no gaps, and no threshold falls from one rung to the next. */
// prettier-ignore
export const VQTitleRankings: Readonly<Record<VQTitle, VQTitleRanking>> = {
  [VQTitle.C_I]:        { rank: 0,  title: 'vq-title-ranking.c_inactive', sv: 0,   psqv: 0,   ec_legs: 0,  lv_ec_legs: 0 },
  [VQTitle.C]:          { rank: 1,  title: 'vq-title-ranking.c',          sv: 100, psqv: 0,   ec_legs: 0,  lv_ec_legs: 0 },
  [VQTitle.EC]:         { rank: 2,  title: 'vq-title-ranking.ec',         sv: 100, psqv: 600, ec_legs: 0,  lv_ec_legs: 0 },
  [VQTitle.LI_EC]:      { rank: 3,  title: 'vq-title-ranking.li_ec',      sv: 100, psqv: 600, ec_legs: 1,  lv_ec_legs: 0 },
  [VQTitle.LII_EC]:     { rank: 4,  title: 'vq-title-ranking.lii_ec',     sv: 100, psqv: 600, ec_legs: 2,  lv_ec_legs: 0 },
  [VQTitle.LIII_EC]:    { rank: 5,  title: 'vq-title-ranking.liii_ec',    sv: 100, psqv: 600, ec_legs: 4,  lv_ec_legs: 0 },
  [VQTitle.LIV_EC]:     { rank: 6,  title: 'vq-title-ranking.liv_ec',     sv: 100, psqv: 600, ec_legs: 6,  lv_ec_legs: 0 },
  [VQTitle.LV_EC]:      { rank: 7,  title: 'vq-title-ranking.lv_ec',      sv: 100, psqv: 600, ec_legs: 8,  lv_ec_legs: 0 },
  [VQTitle.Premier_EC]: { rank: 8,  title: 'vq-title-ranking.premier_ec', sv: 100, psqv: 600, ec_legs: 11, lv_ec_legs: 1 },
  [VQTitle.Elite_EC]:   { rank: 9,  title: 'vq-title-ranking.elite_ec',   sv: 100, psqv: 600, ec_legs: 13, lv_ec_legs: 3 },
  [VQTitle.VQX_EC]:     { rank: 10, title: 'vq-title-ranking.vqx_ec',     sv: 100, psqv: 600, ec_legs: 15, lv_ec_legs: 5 },
  [VQTitle.LI_EC_VQX]:  { rank: 11, title: 'vq-title-ranking.li_ec_vqx',  sv: 100, psqv: 600, ec_legs: 20, lv_ec_legs: 10 },
};
