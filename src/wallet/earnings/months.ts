/** Stands for a month: a time that lies in it wherever it is read. */
export const getMonth = (year: number, month: number) => new Date(Date.UTC(year, month, 15, 12));

/** The month in which a time lies for the member. */
export const toMonth = (time: Date) => getMonth(time.getFullYear(), time.getMonth());
