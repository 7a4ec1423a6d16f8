/*
 * Keeps announced matches by id. A full answer replaces them all, while notices from the server
 * add or remove some; these paths end in thirdPvpInfosChangeCallback, on which the tournament page
 * rebuilds its side panel. HaveThirdPvp is a flag of its own that shares the signal.
 */
namespace Mirevo.Client.Social;

/// <summary>Matches that the server announces beforehand.</summary>
public partial class SpectatorMgr
{
    public readonly Signal thirdPvpInfosChangeCallback = new();

    public readonly Dictionary<ulong, CSDTThirdPvpInfo> thirdPvpInfos = [];

    bool _haveThirdPvp;

    public bool HaveThirdPvp
    {
        // Also true while a listed tournament match refers to an announcement, whatever the flag
        // says.
        get => _haveThirdPvp || TournamentList.Datas.Exists(match => match.BaseData.ThirdPvpID != 0);
        set
        {
            // Compares the flag itself, not the getter, which may be true because of the list
            // alone.
            if (_haveThirdPvp == value)
                return;
            _haveThirdPvp = value;
            thirdPvpInfosChangeCallback.Invoke();
        }
    }

    /// <summary>Asks the server whether there are any.</summary>
    public void ReqHaveThirdPvp() =>
        Hall.Ask(new CSReqHaveThirdPvp(), (CSRspHaveThirdPvp answer) => HaveThirdPvp = answer.Have, quiet: true);

    void ReqGetThirdPvpInfo() => Hall.Ask(new CSReqGetThirdPvpInfo(), (CSRspGetThirdPvpInfo answer) =>
    {
        // Announce only adds or overwrites, so matches missing from the answer have to be removed
        // here.
        thirdPvpInfos.Clear();
        Announce(answer.Info);
    }, quiet: true);

    [CsTcpMsgCallback(CSMsgID.NtfAddThirdpvpinfo)]
    void NtfAddThirdPvpInfo(CSNtfAddThirdPvpInfo news) => Announce(news.Info);

    [CsTcpMsgCallback(CSMsgID.NtfDelThirdpvpinfo)]
    void NtfDelThirdPvpInfo(CSNtfDelThirdPvpInfo news)
    {
        // An unknown id removes nothing, but the signal is still raised.
        thirdPvpInfos.Remove(news.ID);
        thirdPvpInfosChangeCallback.Invoke();
    }

    /// <summary>
    /// A match with a known id replaces the old one. The signal comes once, after the whole batch,
    /// so listeners see it complete.
    /// </summary>
    void Announce(IEnumerable<CSDTThirdPvpInfo> matches)
    {
        foreach (var match in matches)
            thirdPvpInfos[match.ID] = match;
        thirdPvpInfosChangeCallback.Invoke();
    }
}
