/*
 * Plays the location service of the phones. The app registers fences and starts the watch through
 * requests that arrive at serve, which stores a changed copy of the phone's record. When the
 * phones are moved, each fence is compared with the side it was last on, and a crossing is
 * reported to the open app or to a closed one that gets started for it. The place is shared by all
 * phones, while fences, watch and notifications belong to each one.
 */
import { Refusal } from "../router";
import type { SimulatedHome } from "../simulated-home";
import { meetPhoneFault } from "./phone-faults";

interface Place {
  latitude: number;
  longitude: number;
}

/** As the app registers it, with a radius in metres. */
interface Fence extends Place {
  identifier: string;
  radius: number;
  notifyOnEntry: boolean;
  notifyOnExit: boolean;
}

interface Phone {
  /**
   * The flag holds the side of the last comparison; without it every move inside a fence would
   * count as another entry.
   */
  fences: { fence: Fence; isInside: boolean }[];
  /** The phone watches them, whether or not the app runs. */
  isWatching: boolean;
  /** Closing the app ends the watch, too. */
  stopOnTerminate?: boolean;
  /** What the app has prepared for somebody who arrives, and for somebody who leaves. */
  notifications?: { arriving?: unknown; leaving?: unknown };
}

interface Asked {
  request: string;
  config?: { stopOnTerminate?: boolean };
  definitions?: readonly Fence[];
  arriving?: unknown;
  leaving?: unknown;
}

const EARTH_RADIUS = 6_371_000;
const ACCURACY = 20;

/**
 * The haversine formula, which gives the distance along the surface of a sphere. A step of 0.001
 * degrees of latitude comes to about 111 metres; the same step of longitude at 60 degrees north is
 * about half that, because of the cosines.
 */
function metresBetween(one: Place, other: Place): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const halfSine = (from: number, to: number) => Math.sin(radians(to - from) / 2) ** 2;
  const width =
    Math.cos(radians(one.latitude)) *
    Math.cos(radians(other.latitude)) *
    halfSine(one.longitude, other.longitude);
  return 2 * EARTH_RADIUS * Math.asin(Math.sqrt(halfSine(one.latitude, other.latitude) + width));
}

const isPlace = (value: unknown): value is Place => {
  const { latitude, longitude } = (value ?? {}) as Partial<Place>;
  // A missing coordinate becomes NaN, for which each comparison is false, so half a place is
  // refused.
  return Math.abs(latitude ?? Number.NaN) <= 90 && Math.abs(longitude ?? Number.NaN) <= 180;
};

/** Where the phones are, and the geofences that they watch. A phone keeps them while its app is closed. */
export class Geofences {
  private phones = new Map<string, Phone>();
  private place: Place = { latitude: 0, longitude: 0 };
  private isLocated = true;

  constructor(private readonly home: SimulatedHome) {
    home.phones.answer("geofences", (content, phoneId) => this.serve(content as Asked, phoneId));
    home.phones.movePhones = (position) => this.move(position);
    // Changes the stored record in place. The fences stay, so a later startGeofences takes up the
    // watch again.
    home.phones.onLeave((phoneId) => {
      const phone = this.phones.get(phoneId);
      if (phone?.stopOnTerminate) phone.isWatching = false;
    });
  }

  /** All phones are at the first home. */
  reset(): void {
    this.phones.clear();
    const { latitude = 0, longitude = 0 } = this.home.homes[0]?.location ?? {};
    this.place = { latitude, longitude };
    this.isLocated = true;
  }

  list() {
    const { phones } = this.home;
    // A phone may be known from its connection, its page or its earlier requests. The set lists it
    // once, and one that has asked for nothing shows up without fences.
    const ids = new Set([...phones.list(), ...phones.pages.list(), ...this.phones.keys()]);
    return [...ids].map((id) => {
      const { fences, isWatching, notifications } = this.phoneOf(id);
      const watched = fences.map(({ fence }) => fence);
      return { id, isAppOpen: phones.isOpen(id), isWatching, fences: watched, notifications };
    });
  }

  /**
   * The stand-by record for an unknown phone isn't stored here; that happens in serve, after a
   * request has changed it.
   */
  private phoneOf = (id: string): Phone => this.phones.get(id) ?? { fences: [], isWatching: false };
  /**
   * The edge belongs to the inside: at exactly 100 metres from the middle of a fence with radius
   * 100, a phone is in.
   */
  private isInside = (fence: Fence) => metresBetween(this.place, fence) <= fence.radius;

  /** Takes every phone to a place. With null none of them can tell any more where it is. */
  private move(position: unknown): void {
    this.isLocated = position !== null;
    // The last place and the sides of the fences stay as they were, so the next position is
    // compared with those from before the loss.
    if (position === null) return;
    if (!isPlace(position)) throw new Refusal(400, "INVALID", "A position has a latitude and a longitude");
    this.place = position;
    for (const [phoneId, phone] of this.phones) {
      for (const watched of phone.fences) {
        const isInside = this.isInside(watched.fence);
        if (isInside === watched.isInside) continue;
        // Noted before the report and whether or not that reaches anybody, so an unwatched
        // crossing isn't made up for when the watch starts.
        watched.isInside = isInside;
        this.report(phoneId, phone, watched.fence, isInside);
      }
    }
  }

  /** Starts a closed app, if the phone is on. Else it doesn't learn of it later. */
  private report(phoneId: string, { isWatching }: Phone, fence: Fence, isInside: boolean): void {
    const { phones } = this.home;
    const isWanted = isInside ? fence.notifyOnEntry : fence.notifyOnExit;
    if (!isWatching || !isWanted || !phones.adapter.hasLocationServices) return;
    const event = { identifier: fence.identifier, action: isInside ? "ENTER" : "EXIT" };
    if (phones.isOpen(phoneId)) phones.deliver("geofences", event, phoneId);
    else
      phones.callApp(phoneId, { task: "headlessGeofenceAlert", data: { name: "geofence", params: event } });
  }

  private async serve(asked: Asked, phoneId: string): Promise<unknown> {
    const { request } = asked;
    // Comes before any change, so a request that fails here leaves the phone's record untouched.
    await meetPhoneFault(this.home, request);
    if (request === "isLocationEnabled") return this.home.phones.adapter.hasLocationServices;
    if (request === "getCurrentPosition")
      return this.isLocated ? { coords: { ...this.place, accuracy: ACCURACY } } : {};
    // The new record is stored after change has returned; a refused request throws first and keeps
    // the old one.
    this.phones.set(phoneId, this.change(this.phoneOf(phoneId), asked));
    return {};
  }

  private change(phone: Phone, asked: Asked): Phone {
    const { request, config, definitions = [], arriving, leaving } = asked;
    switch (request) {
      case "ready":
        return { ...phone, stopOnTerminate: config?.stopOnTerminate };
      case "addGeofences": {
        const isFence = (fence: Fence) => isPlace(fence) && fence.radius > 0;
        // One bad fence refuses the whole list, and none of the others is added.
        if (!definitions.every(isFence))
          throw new Refusal(400, "INVALID", "A fence needs a place and a radius");
        const isReplaced = ({ identifier }: Fence) =>
          definitions.some((definition) => definition.identifier === identifier);
        // A definition with a known identifier takes the place of the old fence, and its side is
        // worked out afresh.
        const kept = phone.fences.filter(({ fence }) => !isReplaced(fence));
        // Whoever stands inside of a new one hasn't entered it.
        const added = definitions.map((fence) => ({ fence, isInside: this.isInside(fence) }));
        return { ...phone, fences: [...kept, ...added] };
      }
      case "removeGeofences":
        return { ...phone, fences: [] };
      case "startGeofences":
        return { ...phone, isWatching: true };
      case "stop":
        // Ends the watch but keeps the fences, while removeGeofences does the opposite.
        return { ...phone, isWatching: false };
      case "addNotifications":
        return { ...phone, notifications: { arriving, leaving } };
      default:
        throw new Refusal(400, "INVALID", `Geofences know no ${request}`);
    }
  }
}
