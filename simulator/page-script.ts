/** What the scripts of all pages begin with. They speak to the same requests as tests do. */
export const PAGE_SCRIPT = `
const byId = (id) => document.getElementById(id);
const ask = async (path, body) => {
  const init = body && { method: "POST", headers: { "Content-Type": "application/json" }, body: JSON.stringify(body) };
  const answer = await fetch("/control/" + path, init);
  const value = await answer.json();
  byId("failure").textContent = answer.ok ? "" : value.error;
  return answer.ok ? value : undefined;
};
`;
