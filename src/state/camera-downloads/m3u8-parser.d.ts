/** The part of the library that the app uses. It comes without types. */
declare module "m3u8-parser" {
  export interface PlaylistKey {
    uri: string;
    method: string;
    iv?: Uint32Array;
  }
  export interface PlaylistSegment {
    uri: string;
    key?: PlaylistKey;
  }
  export interface Playlist {
    playlists?: { uri?: string; attributes?: { BANDWIDTH?: number } }[];
    segments?: PlaylistSegment[];
    mediaSequence?: number;
  }
  export class Parser {
    manifest: Playlist;
    push(text: string): void;
    end(): void;
  }
}
