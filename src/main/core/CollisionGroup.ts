import { contacts } from '#engine/contact/contacts';

/** Collider groups used in battle. */
export const CollisionGroup = {
  FriendBullet: 2 ** 1,
  EnemyBullet: 2 ** 2,
  Friend: 2 ** 3,
  Enemy: 2 ** 4,
  Wall: 2 ** 5,
  EnemySole: 2 ** 6,
  explosiveGoblin: 2 ** 7,
  explosiveFlag: 2 ** 8,
} as const;

const { FriendBullet, EnemyBullet, Friend, Enemy, Wall, EnemySole, explosiveGoblin, explosiveFlag } =
  CollisionGroup;

// Set on import, so that any code using a group also gets the collision matrix.
contacts.setGroups([
  [FriendBullet, Enemy | Wall | explosiveGoblin],
  [EnemyBullet, Friend | Wall],
  [Friend, Enemy],
  [Enemy, explosiveFlag],
  [Wall, EnemySole],
  [explosiveGoblin, explosiveGoblin],
]);
