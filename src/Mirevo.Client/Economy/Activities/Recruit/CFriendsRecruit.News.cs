using System.Text.Json.Nodes;

namespace Mirevo.Client.Economy;

public partial class CFriendsRecruit
{
    protected override void Take(CSDTActivityGroup own)
    {
        base.Take(own);
        state = State.Open;
        if (own.Record is not { } record)
            return;
        _players.Clear();
        var json = record.Read();
        IsByRecruit = json?["Inviter"]?.ToString() is { Length: > 0 };
        foreach (var (id, player) in json?["Players"] as JsonObject ?? [])
            if (player is JsonObject values)
                ChangePlayers(id, (uint)values.Number("BattleCount"), (PlayerRecruitStatus)values.Number("Status"));
    }

    void ChangePlayers(string id, uint battles, PlayerRecruitStatus status)
    {
        if (_unreachable.Contains(id))
            return;
        if (!_players.TryGetValue(id, out var player))
            _players.Add(id, player = new());
        (player.BattleCount, player.Status) = (battles, status);
    }

    [CsTcpMsgCallback(CSMsgID.NtfRecruitInfo)]
    void NtfRecruitInfo(CSTcpMsg msg)
    {
        if (msg.Ntf?.RecruitInfo is not { Recruit: { } recruit } news || news.GroupId != GroupId)
            return;
        foreach (var (id, player) in recruit.Players)
            ChangePlayers(id, player.BattleCount, player.Status);
        ActivityManager.Instance.UpdateDataChgDlg();
    }

    [CsTcpMsgCallback(CSMsgID.NtfRecruitPlayer)]
    void NtfRecruitPlayer(CSTcpMsg msg)
    {
        if (msg.Ntf?.RecruitPlayer is not { Info: { } player } news || news.GroupId != GroupId)
            return;
        ChangePlayers(news.PlayerId, player.BattleCount, player.Status);
        ActivityManager.Instance.UpdateDataChgDlg();
    }

    [CsTcpMsgCallback(CSMsgID.NtfRecruitPlayerBattle)]
    void NtfRecruitPlayerBattle(CSTcpMsg msg)
    {
        if (msg.Ntf?.RecruitPlayerBattle is not { } news || news.GroupId != GroupId)
            return;
        ChangePlayers(news.PlayerId, news.BattleCount, PlayerRecruitStatus.RecruitSuccess);
        ActivityManager.Instance.UpdateDataChgDlg();
    }
}
