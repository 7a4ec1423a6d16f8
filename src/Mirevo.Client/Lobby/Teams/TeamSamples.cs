namespace Mirevo.Client.Lobby;

sealed class TeamSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIPopupTeamInvites)] = static () =>
        {
            for (uint id = 1; id <= 2; id++)
            {
                PlayerInfoManager.Instance.FillPlayerBaseInfo(new CSDTPlayerBaseInfo { Id = $"{id}", UsrName = People[id - 1],
                    Level = id * 7, HeadPic = 12000 + id });
                TeamManager.Instance.InviteDatas.Add(new TeamInviteData { InviteUserId = $"{id}", TeamId = 1, Mode = PVPMODE.TeamBattle });
            }
            UIPopupTeamInvites.OpenUI();
        },
    };
}
