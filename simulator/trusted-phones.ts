/*
 * Keeps the phones that an account trusts, from the offer to the moment they are forgotten. An
 * invitation creates a key and remembers whose it is; confirming with that key and a password
 * verifier turns it into an entry of the account's `trustedPhones`. The other operations find the
 * account by its access token and work on that same list. Pending invitations live in memory only.
 */
import { randomUUID } from "node:crypto";
import type { Account, TrustedPhone } from "./first-state";
import { readVerifier } from "./password-proof";
import { Refusal } from "./router";

const GROUP_KEY = "simulated-phones";

/** What the operations read of their requests. */
export interface PhoneRequest {
  AccessToken?: string;
  DeviceKey?: string;
  DeviceName?: string;
  DeviceSecretVerifierConfig?: { Salt: string; PasswordVerifier: string };
  Limit?: number;
}

/**
 * An unknown key, a key that was offered to another account and a missing verifier all get this
 * one answer.
 */
const unknownPhone = () => new Refusal(400, "ResourceNotFoundException", "Device does not exist.");

export function phoneOf({ trustedPhones }: Account, key?: string): TrustedPhone {
  const phone = trustedPhones.find((other) => other.key === key);
  if (!phone) throw unknownPhone();
  return phone;
}

/**
 * The verifier and the group key stay out of the description. Status and address are fixed, as a
 * phone's entry holds neither.
 */
const describe = ({ key, name, createdAt, signedInAt }: TrustedPhone) => ({
  DeviceKey: key,
  DeviceAttributes: [
    { Name: "device_status", Value: "valid" },
    { Name: "device_name", Value: name },
    { Name: "last_ip_used", Value: "127.0.0.1" },
  ],
  DeviceCreateDate: createdAt,
  DeviceLastModifiedDate: createdAt,
  DeviceLastAuthenticatedDate: signedInAt,
});

interface Identity {
  holderOf: (accessToken?: string) => Account;
  /** Ends all sessions of a phone. */
  endSessions: (phoneKey: string) => void;
  /**
   * In milliseconds; the dates of phones are kept in whole seconds.
   */
  now: () => number;
}

/** The phones that need no second factor, as their user makes, sees and forgets them. */
export function phoneTrust({ holderOf, endSessions, now }: Identity) {
  const inSeconds = () => Math.floor(now() / 1000);
  /** Whose phone may become trusted, by the key that it was given. */
  const invited = new Map<string, Account>();
  return {
    /** Offers to trust the phone from which somebody has shown a second factor. */
    invite(account: Account) {
      const DeviceKey = `local_${randomUUID()}`;
      invited.set(DeviceKey, account);
      return { DeviceKey, DeviceGroupKey: GROUP_KEY };
    },

    // Changes the entry itself, so the lists and descriptions that follow show the new time.
    noteSignIn(phone: TrustedPhone): void {
      phone.signedInAt = inSeconds();
    },

    operations: {
      ConfirmDevice({ AccessToken, DeviceKey: key = "", DeviceName: name = "", ...request }: PhoneRequest) {
        const account = holderOf(AccessToken);
        const { Salt, PasswordVerifier } = request.DeviceSecretVerifierConfig ?? {};
        // The invitation must belong to this very account object. A refusal here leaves it
        // standing, so the phone can try again with the same key.
        if (invited.get(key) !== account || !Salt || !PasswordVerifier) throw unknownPhone();
        // A key can be confirmed once; a repeated request is refused as unknown.
        invited.delete(key);
        const verifier = readVerifier(Salt, PasswordVerifier);
        const createdAt = inSeconds();
        // Until its next sign-in, a phone counts as last signed in when it was confirmed.
        account.trustedPhones.push({
          ...{ key, name, verifier, groupKey: GROUP_KEY },
          ...{ createdAt, signedInAt: createdAt },
        });
        return { UserConfirmationNecessary: false };
      },
      GetDevice: ({ AccessToken, DeviceKey }: PhoneRequest) => ({
        Device: describe(phoneOf(holderOf(AccessToken), DeviceKey)),
      }),
      // Without a limit `slice` runs to the end and lists all phones; a limit of 2 gives the two
      // oldest entries.
      ListDevices: ({ AccessToken, Limit }: PhoneRequest) => ({
        Devices: holderOf(AccessToken).trustedPhones.slice(0, Limit).map(describe),
      }),
      ForgetDevice({ AccessToken, DeviceKey }: PhoneRequest) {
        const account = holderOf(AccessToken);
        // Refuses a key that isn't in this account's list, before any session is ended.
        const { key } = phoneOf(account, DeviceKey);
        account.trustedPhones = account.trustedPhones.filter((phone) => phone.key !== key);
        endSessions(key);
      },
    },
  };
}
