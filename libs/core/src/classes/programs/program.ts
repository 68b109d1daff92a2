import { MarloBaseClass } from '../marlo-base-class';
import { Values } from '../record';

/** The id of a programme or of one of its records, as the back end sent it. */
export type ProgramRecordID = number | string;

/** An incentive programme of the firm in one market. */
export class Program extends MarloBaseClass {
  id!: ProgramRecordID;
  /** The id of its configuration. */
  name!: string;
  country_code?: string;
  start_date?: string | null;
  end_date?: string | null;
  /** Of the run that is open now. */
  current_start_date?: string | null;
  current_end_date?: string | null;
  hidden?: boolean;
  /** Open to everybody, whatever their title. */
  always_eligible?: boolean;
  partner_url?: string | null;
  /** Given to the goals that the phone creates. */
  program_progress_type?: string;

  constructor(values?: Values<Program>) {
    super(values);
  }
}
