namespace Mirevo.Client.Battle;

public partial class BattleLoadingState2
{
    /// <summary>Seconds between two reports to the server, if the value has changed or not.</summary>
    const float MinSendCd = 1, MaxSendCd = 3;

    int _progress;
    double _sendTime;

    /// <summary>Of the local player, in percent. The screen shows each value, the server hears one each second and the last one.</summary>
    public int Progress
    {
        get => _progress;
        set
        {
            if (_isWatch)
            {
                Show(SelfPlayerInfo.WatchUserId, value);
                return;
            }
            var isDue = Time.Real - _sendTime >= (value == _progress ? MaxSendCd : MinSendCd) || value == 100 && _progress != 100;
            _progress = value;
            Show(SelfPlayerInfo.UserId, value);
            if (!isDue || !_useNetwork)
                return;
            _sendTime = Time.Real;
            BattleState2.Instance.RequestCurPross((uint)value);
        }
    }

    /// <returns>0 for somebody who isn't in the match.</returns>
    public uint GetPlayerIdByIdx(string userId) => PlayerList.Find(player => player.Data.UserId == userId)?.Data.id ?? 0;

    public void AddReadyPlayer(string id)
    {
        if (PlayerList.Find(player => player.Data.UserId == id) is { } player)
            player.Ready = true;
    }

    /// <summary>The server tells it of everybody. Computers follow this news, the own player's included.</summary>
    /// <param name="idx">Number in the match.</param>
    public void UpdateOtherProgress(uint idx, uint progress)
    {
        if (!UIBattleLoading.HasInstance)
            return;
        UIBattleLoading.Instance.UpdateProgress(idx, progress);
        UIBattleLoading.Instance.UpdateComputerProgress(idx, progress);
    }

    void Show(string userId, int value)
    {
        if (UIBattleLoading.HasInstance)
            UIBattleLoading.Instance.UpdateProgress(GetPlayerIdByIdx(userId), (uint)value);
    }
}
