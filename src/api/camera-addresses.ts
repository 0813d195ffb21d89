import type { Secret } from "@/log/secret";
import { getSetting, session } from "./session-access";

/** The name of each service's host within the cameras' domain. */
const hosts = {
  live: "live",
  settings: "settings",
  command: "command",
  events: "events",
  firmware: "firmware",
  stun: "stun",
  backupStun: "stun-backup",
};

const addressOf = (service: keyof typeof hosts, domain: string) => `https://${hosts[service]}.${domain}`;

export const getCameraDomain = () => session().getPlatform().cameraEndpoint;

export const cameraSocketURL = (domain: string) => `${hosts.live}.${domain}`;
export const cameraStreamURL = (domain: string) => addressOf("live", domain);
export const cameraPlatformURL = (domain: string) => addressOf("settings", domain);
export const cameraCommandURL = (domain: string) => addressOf("command", domain);
export const cameraEventsURL = (domain: string) => addressOf("events", domain);
export const cameraFirmwareURL = (domain: string) => `${addressOf("firmware", domain)}:443`;

/** Where the phone and a camera agree on a live view. The address may carry the token: it belongs in no log. */
export function signalingURL(domain: string, cameraId: string, token = ""): string {
  const address = `wss://${cameraSocketURL(domain)}/webrtc?cameraId=${encodeURIComponent(cameraId)}`;
  return token ? `${address}&token=${encodeURIComponent(token)}` : address;
}

export const masterPlaylistURL = (domain: string, cameraId: string, eventId: string) =>
  `${cameraEventsURL(domain)}/v1/playlist/cameras/${encodeURIComponent(cameraId)}/events/${encodeURIComponent(eventId)}.m3u8`;

/** The relay through which phone and camera meet when they find no direct way. */
export interface TurnDetails {
  ipAddress: string;
  port: string | number;
  username: string;
  password: Secret;
}

/** How a live view finds its way from the camera to the phone. */
export const signallingConfiguration = (
  domain: string,
  { ipAddress, port, username, password }: TurnDetails,
) => ({
  iceTransportPolicy: "all" as const,
  iceServers: [
    { url: `turn:${ipAddress}:${port}`, username, credential: password },
    { url: `stun:${hosts.stun}.${domain}` },
    { url: `stun:${hosts.backupStun}.${domain}` },
  ],
});

/** Whether an address is one of the cameras' services, so that it may be told the session's token. */
export function isOfCameras(address: string): boolean {
  const gateway = getSetting("cameraGateway");
  const isThere = Boolean(gateway) && address.startsWith(`${gateway}/`);
  return isThere || new URL(address).hostname.endsWith(`.${getCameraDomain()}`);
}

/**
 * The address at which a service of the cameras really answers. The simulated home has neither hosts nor certificates:
 * there the services stand side by side under one address, which only its environment names.
 */
export function locateCameraService(address: string): string {
  const gateway = getSetting("cameraGateway");
  const { protocol, hostname, pathname, search } = new URL(address);
  const domain = `.${getCameraDomain()}`;
  if (!gateway || !hostname.endsWith(domain)) return address;
  const place = `${gateway}/${hostname.slice(0, -domain.length)}${pathname}${search}`;
  return protocol === "wss:" ? place.replace(/^http/, "ws") : place;
}
