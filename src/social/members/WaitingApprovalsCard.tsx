/*
 * Lists the people who asked to join, each with a button to let them in and one to turn them down.
 * Nothing is stored here: a press passes the person's id to a callback, and the row goes away once
 * the owner passes a list without that person.
 */
import { useLanguage } from '@/core/language';
import { writtenDate } from '@/core/rules';
import { UserRow } from '@/core/ui/UserRow';
import { fullName } from '@/core/text';
import type { GroupMember } from '@/net/records';
import { SmallButton } from '../SmallButton';
import { Card } from './Card';

interface Decisions {
  approveTheWaitingApproval: (userId: number) => void;
  rejectTheWaitingApproval: (userId: number) => void;
}

/** Who has asked to join. */
export function WaitingApprovalsCard({
  members,
  ...decisions
}: Decisions & { members: readonly GroupMember[] }) {
  const { waitingApprovals } = useLanguage();
  return (
    <Card title={waitingApprovals}>
      {members.map((member) => (
        <WaitingApprovalItem key={member.id} member={member} {...decisions} />
      ))}
    </Card>
  );
}

function WaitingApprovalItem({ member, ...decisions }: Decisions & { member: GroupMember }) {
  const { approve, decline } = useLanguage();
  // Both buttons get the name as `of`, since their labels alone are the same in every row.
  const name = fullName(member);
  return (
    <UserRow user={member} detail={writtenDate(member.AddDate, 'DD MMMM YYYY')}>
      <SmallButton
        label={approve}
        of={name}
        onPress={() => decisions.approveTheWaitingApproval(member.id)}
      />
      <SmallButton
        plain
        label={decline}
        of={name}
        onPress={() => decisions.rejectTheWaitingApproval(member.id)}
      />
    </UserRow>
  );
}
