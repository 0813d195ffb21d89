/** An answer that comes from the phone itself. `Response.json` makes the same, but only in newer browsers. */
export const jsonResponse = (body: unknown, status = 200): Response =>
  new Response(JSON.stringify(body), { status, headers: { "Content-Type": "application/json" } });
