using Google.Protobuf;

namespace Mirevo.Client.Lobby;

sealed class MatchSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIFirstGuideCheckView)] = static () => UIFirstGuideCheckView.FreshView(UIFirstGuideCheckView.ViewType.EnterGuide),
        [nameof(UIHallMatch)] = () =>
        {
            SelfPlayerInfo.PlayerInfo.UserId = "0";
            ActivityManager.Instance.RspLogin(new CSRspBody { Login = new CSRspLogin() });
            var found = new CSNtfMatchSuccess { Mode = PVPMODE.MirevoRank };
            for (uint seat = 0; seat < People.Length; seat++)
                found.Players[seat] = new PlayerConfirmInfo { PlayerId = $"{seat}", UserName = People[seat], HeadPic = 12001 + seat };
            Tell(CSMsgID.NtfMatchSuccess, found);
            foreach (uint seat in (uint[])[0, 1, 2, 4, 5, 7])
                Tell(CSMsgID.NtfPvpConfirm, new CSNtfPvpConfirm { Index = seat });
        },
    };

    static void Tell(CSMsgID id, IMessage news) => HallConnector.Instance.Network.Pretend(id, news);
}
