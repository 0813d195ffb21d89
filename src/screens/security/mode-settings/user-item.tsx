import * as CellMultiChoice from "@/components/base-cell/multi-choice";
import type { SecurityPerson } from "@/state/security/people";

interface UserItemProps {
  item: Pick<SecurityPerson, "name" | "profileUrl" | "homeUserUrl">;
  isChecked: boolean;
  onPress?: () => void;
  isDisabled?: boolean;
}

/** A person who is told, or isn't. */
export const UserItem = ({ item: { name, profileUrl, homeUserUrl }, ...row }: UserItemProps) => (
  <CellMultiChoice.UserTitle {...row} title={name} imageSource={profileUrl || homeUserUrl} />
);
