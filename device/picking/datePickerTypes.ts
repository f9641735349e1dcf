export type DateMode = 'date' | 'datetime' | 'time';

/** What is to be picked. */
export interface DateWish {
  mode: DateMode;
  /** What the picker shows at first. */
  start: Date;
  earliest?: Date;
  latest?: Date;
}

/** Opens a dialog of the system's own, and answers with the confirmed date or with nothing. */
export type AskForDate = (wish: DateWish) => Promise<Date | undefined>;

export interface DateInputProps extends DateWish {
  label: string;
  /** Called at every change, with nothing while the input is no whole date. */
  onChange: (date: Date | undefined) => void;
}
