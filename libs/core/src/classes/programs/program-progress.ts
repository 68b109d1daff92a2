import { Values } from '../record';
import { DerivedIdRecord } from './derived-id-record';
import { ProgramRecordID } from './program';

export interface ProgramProgressExtraData {
  /** The sponsor's bonus of the month. */
  matching_bonus?: number;
  personal_bonus?: number;
  report_columns?: { psqv_to_next_benchmark?: number };
}

/** The points that a run has collected in one month from one source. */
export class ProgramProgress extends DerivedIdRecord {
  program_id!: ProgramRecordID;
  period!: number;
  progress_source!: string;
  /** May arrive as text. */
  progress_collected!: number | string;
  extra_data!: ProgramProgressExtraData;
  /** Set by the client: the entry that it asked for. */
  user_program_entry_id!: ProgramRecordID;

  constructor(values?: Values<ProgramProgress>) {
    super(values);
    this.extra_data ??= {};
  }

  get id(): string {
    return `${this.program_id}-${this.period}-${this.progress_source}`;
  }
}
