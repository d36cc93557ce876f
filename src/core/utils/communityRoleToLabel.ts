const teamRoles = ["team_member", "admin"];

/** What stands after an author's name in the community. */
export const communityRoleToLabel = (role?: string) =>
  role && teamRoles.includes(role) ? "Plinthora Team 👷" : "(Newcomer 👼)";
