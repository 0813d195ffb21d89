/** A camera's version without the number of its build: 1.2.3 for 1.2.3_svn4567_beta. */
export function simplifyFirmwareVersion(version: string): string {
  const parts = version.split("_");
  const build = parts.findIndex((part) => part.startsWith("svn"));
  return (build < 0 ? parts : parts.slice(0, build)).join("_");
}
