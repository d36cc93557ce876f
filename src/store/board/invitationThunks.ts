// About the selected board. No reducer reads these, so they load with the screens.
import { service } from "@/core/api/clients";
import { createAccountThunk } from "../createAppThunk";

/** A message that holds a fresh link to the board. */
export const getBoardInviteLinkAsyncThunk = createAccountThunk(
  "board/getBoardInviteLink",
  async (_: void, { getState }) => {
    const { data } = await service.post<{ invitationId: string }>(
      `boards/${getState().board.selectedBoardId}/invite`,
      undefined,
      { expect: { invitationId: (text) => typeof text === "string" && text !== "" } },
    );
    return data.invitationId;
  },
);

export const getBoardMembersAsyncThunk = createAccountThunk(
  "board/getBoardMembers",
  async (_: void, { getState }) =>
    (await service.get(`boards/${getState().board.selectedBoardId}/members`, { expect: "record" })).data,
);
