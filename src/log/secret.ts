const texts = new WeakMap<Secret, string>();

/**
 * A text that must not be seen: a PIN, a password, a set-up code. Whatever prints, sends or stores a record with a secret
 * in it gets nothing of the text. Only `reveal` gives it, for the one place that needs it. It is kept beside the object,
 * so that no tool which looks into the object finds it.
 */
export class Secret {
  constructor(text: string) {
    texts.set(this, text);
  }

  reveal(): string {
    return texts.get(this) ?? "";
  }

  equals(other: Secret): boolean {
    return this.reveal() === other.reveal();
  }

  toString(): string {
    return "***";
  }

  /** A record is written without the field. A stand-in could be taken for the secret itself. */
  toJSON(): undefined {
    return undefined;
  }
}
