const NO_ADDRESS = "0.0.0.0";

function formatAddress(address = "", port = ""): string {
  if (!address || address === NO_ADDRESS) return "";
  return `${address.includes(":") ? `[${address}]` : address}:${port}`;
}

/** A way between phone and camera, as the session's protocol writes it, in a line that people can read. */
export function formatCandidate(candidate: string): string {
  if (!candidate) return "";
  const [, , protocol = "", , address, port, ...others] = candidate.split(" ");
  const named = new Map<string, string | undefined>();
  for (let place = 0; place < others.length; place += 2) named.set(others[place] ?? "", others[place + 1]);
  const tcpType = named.get("tcptype");
  const related = formatAddress(named.get("raddr"), named.get("rport"));
  const type = `type: ${named.get("typ") ?? ""}${tcpType ? ` tcptype: ${tcpType}` : ""}`;
  return `${protocol} ${formatAddress(address, port)} ${type} ${related && `raddr: ${related}`}`;
}
