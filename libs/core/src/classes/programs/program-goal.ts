import { Values } from '../record';
import { DerivedIdRecord } from './derived-id-record';
import { ProgramRecordID } from './program';

/** The points that the user means to collect in one month. */
export class ProgramGoal extends DerivedIdRecord {
  user_program_entry_id!: ProgramRecordID;
  period!: number;
  /** May arrive as text. */
  set_goal!: number | string | null;
  progress_type?: string;

  constructor(values?: Values<ProgramGoal>) {
    super(values);
  }

  get id(): string {
    return `${this.user_program_entry_id}-${this.period}`;
  }
}
