namespace Mirevo.Client.Lobby;

/// <summary>
/// The server first looks among players of the same region. After a while, the captain is asked whether to look everywhere.
/// </summary>
public partial class CMatch
{
    /// <summary>When to ask, in server time; null when there is nothing to ask.</summary>
    long? _askAt;

    /// <summary>Seconds until the next question.</summary>
    uint _interval;

    int _refusals;

    void ArmWiderSearch(CSNtfPvpMatch match)
    {
        if (match.MatchRegion == "" || match.MatchRegionSecs == 0 || !SelfPlayerInfo.IsSelf(match.Captain))
            return;
        _refusals = 0;
        Rearm(match.MatchRegionSecs);
    }

    void Rearm(uint interval) => (_interval, _askAt) = (interval, Util.GetSvrUtcTime() + interval);

    void OfferWiderSearch()
    {
        if (_askAt is not { } time || Util.GetSvrUtcTime() < time)
            return;
        _askAt = null;
        UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("BattleMatchOptimal2"),
            Localization.GetText("Common_Agree"), Localization.GetText("Common_Cancel"), OnWiderSearchAnswer);
    }

    void OnWiderSearchAnswer(ButtonType button)
    {
        if (button == ButtonType.Button1)
            ReqSwitchToCommonMatch();
        else if (_expectSec > 0)
            AskLater();
    }

    /// <summary>Asks again after a pause, which gets shorter after some refusals.</summary>
    void AskLater()
    {
        if (CfgDataMgr.Instance.CommonCfgInfo is not { } rules)
            return;
        _refusals++;
        if (_refusals >= rules.GlobalMatchAskWhenReduce)
            Rearm(Math.Max(rules.GlobalMatchAskMinCoolDown, _interval - Math.Min(_interval, rules.GlobalMatchAskReducedTime)));
        else if (rules.GlobalMatchAskCoolDown > 0)
            Rearm(rules.GlobalMatchAskCoolDown);
    }

    void ReqSwitchToCommonMatch() => Hall.Ask(new CSReqSwitchToCommonMatch(), (CSRspSwitchToCommonMatch _) =>
    {
        OnMatchEnd();
        UIPopupTips.ShowLocalized("BattleMatchOptimal1");
    }, refused: static _ => UIPopupTips.ShowLocalized("BattleMatchOptimal3"));

    /// <summary>Whatever was asked no longer matters.</summary>
    void OnMatchEnd()
    {
        _askAt = null;
        UIPopupDialog.DestroyInstance();
    }
}
