/** The addresses of the services that the signed-in account lives on. */
export interface Platform {
  vantrelEndpoint: string;
  mordellEndpoint: string;
  cameraEndpoint: string;
}

/** A path of parts that may hold any character. */
export const pathOf = (...parts: string[]) => parts.map(encodeURIComponent).join("/");

/** Joins an address and a path with exactly one slash between them. */
export function joinUrl(base: string, path: string): string {
  return `${base.replace(/\/+$/, "")}/${path.replace(/^\/+/, "")}`;
}
