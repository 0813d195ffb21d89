/** What people in Ireland read otherwise than people in Britain. */
const texts: Record<string, string> = {};

export default texts;
