import lowerFirst from "lodash/lowerFirst";
import upperFirst from "lodash/upperFirst";
import { DateTime } from "luxon";
import { now } from "@/phone/clock";
import { dayMessages } from "./days";
import { formatMessage } from "./format-message";
import { getDeviceLocale } from "./locale";

// Days, months and times as the app writes them, in the time zone of each moment. English and Italian order them alike.
// A page on which English has a way of its own gives that pattern. Other languages write there as everywhere.

const getLanguage = () => getDeviceLocale().slice(0, 2);
const isEnglish = () => getLanguage() === "en";

/** Languages that write their days small begin a line with a capital all the same. */
const customDateFormat = upperFirst;

const createForm =
  (pattern: string) =>
  (moment: DateTime, english = pattern) =>
    customDateFormat(moment.setLocale(getLanguage()).toFormat(isEnglish() ? english : pattern));

const getPresent = ({ zone }: DateTime) => DateTime.fromMillis(now(), { zone });

/** The same with its year, unless that is the present one. */
function createDayForm(pattern: string) {
  const [usual, withYear] = [createForm(pattern), createForm(`${pattern} yyyy`)];
  return (day: DateTime, english?: string) =>
    (day.hasSame(getPresent(day), "year") ? usual : withYear)(day, english);
}

/** As "14:05". */
export const formatTime = createForm("HH:mm");
/** As "Thursday". */
export const formatWeekday = createForm("cccc");
export const formatShortWeekday = createForm("ccc");
/** As "Thursday 24 December". */
export const formatDay = createDayForm("cccc d MMMM");
/** As "Thu 24 Dec". */
export const formatShortDay = createDayForm("ccc d MMM");
/** As "24 December", for sentences. */
export const formatLongDate = createDayForm("d MMMM");
/** As "24 Dec", for what names its year elsewhere. */
export const formatDate = createForm("d MMM");
/** As "Thu 24", beside a bar. */
export const formatDayOfWeek = createForm("ccc d");
/** As "December 2026". */
export const formatMonth = createForm("LLLL yyyy");
export const formatMonthName = createForm("LLLL");
/** As "Dec", beside a bar. */
export const formatShortMonth = createForm("LLL");

/** As "Thu 24 Dec, 14:05". */
export const formatDayTime = (moment: DateTime) => `${formatShortDay(moment)}, ${formatTime(moment)}`;

/** What may begin with a day or month, as it stands within a sentence. */
export const inSentence = (text: string) => (isEnglish() ? text : lowerFirst(text));

const createRangeForm = (pattern: string) => {
  const form = createForm(pattern);
  return (first: DateTime, last: DateTime, english?: string) =>
    `${form(first, english)} - ${inSentence(form(last, english))}`;
};

/** As "Thu 24 Dec - Wed 30 Dec". */
export const formatDays = createRangeForm("ccc d MMM");
/** As "Jan 26 - Dec 26". */
export const formatMonths = createRangeForm("LLL yy");

/** As "Today", "Yesterday", "Saturday", "5 Mar" and "30 December 2025", the further back the more exactly. */
export function formatPastDay(day: DateTime, today: DateTime, english?: string): string {
  const daysAgo = Math.round(today.startOf("day").diff(day.startOf("day"), "days").days);
  if (daysAgo === 0) return formatMessage(dayMessages.today);
  if (daysAgo === 1) return formatMessage(dayMessages.yesterday);
  if (daysAgo > 1 && daysAgo < 7) return formatWeekday(day);
  return day < today.startOf("year") ? formatLongDate(day, english) : formatDate(day);
}
