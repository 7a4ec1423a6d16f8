namespace Mirevo.Client.Social;

/// <summary>Who may speak, and when.</summary>
public partial class ChatMgr
{
    /// <summary>Seconds until the player may try again.</summary>
    const int WaitAfterFailure = 6, WaitAfterSilence = 10;

    /// <summary>When the player may speak again, by the server's clock.</summary>
    readonly Dictionary<EChatType, long> _intervalDict = [];

    /// <summary>Seconds until the player may speak again.</summary>
    public int GetChatRefreshTime(EChatType channel) => (int)Math.Max(0, _intervalDict.GetValueOrDefault(channel) - Util.GetSvrUtcTime());

    /// <param name="cdTime">Seconds.</param>
    public void SetInterval(EChatType channel, long cdTime) => _intervalDict[channel] = Util.GetSvrUtcTime() + Math.Max(0, cdTime);

    /// <summary>Checks the player's credit on the publisher's platform, and says what is missing.</summary>
    public bool GetCreditScoreLimit(EChatType channel)
    {
        if (channel is EChatType.WATCH_CHAT or > EChatType.PERSONAL_CHAT)
            return true;
        if (!SelfPlayerInfo.CreditScoreLimit_1)
            TellCredit(Localization.GetText("Chat_ChatLimit_Credit_2", SelfPlayerInfo.CreditScoreLimitConfig_1?.ThresholdHi ?? 0));
        else if (!SelfPlayerInfo.CreditScoreLimit_2)
            TellCredit(Localization.GetText("Chat_ChatLimit_Credit_3", (SelfPlayerInfo.CreditScoreLimitConfig_2?.ThresholdHi ?? 0) + 1,
                SelfPlayerInfo.CreditScoreLimitConfig_2?.LimitLv ?? 0));
        else if (!SelfPlayerInfo.CreditScoreLimit_3)
            TellLevel((uint)(SelfPlayerInfo.CreditScoreLimitConfig_3?.LimitLv ?? 0));
        else
            return true;
        return false;
    }

    /// <summary>Whether the player may speak to strangers. If not, says why.</summary>
    bool MaySpeakToAll()
    {
        if (CPunishment.IsBanned(PUNISHMENTTYPE.ForbidChat, "Chat_BanPrompt"))
            return false;
        if (SelfPlayerInfo.PlayerInfo.Level >= WorldChatLimit)
            return true;
        TellLevel(WorldChatLimit);
        return false;
    }

    /// <summary>Says why the server hasn't taken a message.</summary>
    /// <param name="answer">Null if none came.</param>
    /// <returns>Whether it has.</returns>
    bool CheckAnswer(EChatType channel, CSTcpMsg? answer)
    {
        switch (answer?.Rsp.ErrCode)
        {
            case RESULT.Success:
                return true;
            case null:
                UIPopupTips.ShowTimeOut();
                break;
            case RESULT.WorldChatLimit:
                TellLevel(WorldChatLimit);
                break;
            case RESULT.CreditScoreLower when !GetCreditScoreLimit(channel):
                break;
            case { } code:
                UIPopupTips.Show(GameUtil.GetErrorCodeMsg((uint)code));
                break;
        }
        return false;
    }

    static void TellLevel(uint level) =>
        UIPopupDialog.Open1(Localization.GetText("Chat_ChatLimitTips"), Localization.GetText("Chat_ChatLimit", level),
            Localization.GetText("Common_Ok"), null);

    static void TellCredit(string reason) =>
        UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("Chat_ChatLimit_Credit_1", reason),
            Localization.GetText("Common_Ok"), Localization.GetText("Chat_ChatLimit_Credit_4"), button =>
            {
                if (button == ButtonType.Button2)
                    AppUtil.OpenUrl(OrskUrl.Instance.Credit, 0);
            });
}
