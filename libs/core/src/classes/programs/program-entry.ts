import { MarloBaseClass } from '../marlo-base-class';
import { Values } from '../record';
import { Program, ProgramRecordID } from './program';
import { ProgramConfig } from './program-config';

/** The figures that the back end works out for an entry. */
export interface ProgramEntryExtraData {
  // Fast Start
  life_month?: number;
  personal_bonus_eligible?: boolean;

  // Rising Star
  show_sponsor_bonus_view?: boolean;
  total_program_to_date_bonus?: number;
  total_program_to_date_personal_bonus?: number;
  total_program_to_date_upline_sponsor_bonus?: number;
  tier_1_advancement_achieved?: boolean;
  tier_1_advancement_achieved_period?: number | null;
  tier_1_hold_eligible?: boolean;
  tier_1_hold_achieved?: boolean;
  tier_1_hold_achieved_period?: number | null;
  tier_1_hold_missed?: boolean;
  show_tier_1_hold_tile?: boolean;
  tier_2_advancement_achieved?: boolean;
  tier_2_advancement_achieved_period?: number | null;
  tier_2_hold_eligible?: boolean;
  tier_2_hold_achieved?: boolean;
  tier_2_hold_achieved_period?: number | null;
  tier_2_hold_missed?: boolean;
}

/** One run of a programme for the user. */
export class ProgramEntry extends MarloBaseClass {
  id!: ProgramRecordID;
  program!: Program;
  /** False once the run is over for the user. */
  is_eligible?: boolean;
  user_program_start_date?: string | null;
  user_program_end_date?: string | null;
  extra_data!: ProgramEntryExtraData;
  /** Only on the copies that screens are handed. */
  config?: ProgramConfig;

  constructor(values?: Values<ProgramEntry>) {
    super(values);
    this.program &&= new Program(this.program);
    this.extra_data ??= {};
  }
}

/** One element of a list of programmes; without an entry until the user has started it. */
export interface ProgramTile {
  program: Program;
  programEntry?: ProgramEntry;
}
