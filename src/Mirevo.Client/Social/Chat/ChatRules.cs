using System.Diagnostics.CodeAnalysis;

namespace Mirevo.Client.Social;

/// <summary>Who may speak. Tells the player what is missing.</summary>
sealed class ChatRules
{
    /// <summary>The level from which everybody hears the player.</summary>
    public uint Level { get; set; }

    /// <summary>Whether others want to hear somebody, and may.</summary>
    public static bool IsHeard([NotNullWhen(true)] string? userId) => !string.IsNullOrEmpty(userId)
        && !FriendsDataMgr.Instance.IsPlayerInBlacklist(userId) && !PlayerInfoManager.Instance.CheckIsPS4Only(userId, showTips: false);

    /// <summary>Whether the player may speak to strangers.</summary>
    public bool MaySpeakToAll()
    {
        if (CPunishment.IsBanned(PUNISHMENTTYPE.ForbidChat, "Chat_BanPrompt"))
            return false;
        if (SelfPlayerInfo.PlayerInfo.Level >= Level)
            return true;
        TellLevel(Level);
        return false;
    }

    /// <summary>Whether the player's credit on the publisher's platform is good enough.</summary>
    public static bool HasCredit(EChatType channel)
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

    /// <summary>Whether the server has taken a message.</summary>
    /// <param name="answer">Null if none came.</param>
    public bool IsTaken(EChatType channel, CSTcpMsg? answer)
    {
        switch (answer?.Rsp.ErrCode)
        {
            case RESULT.Success:
                return true;
            case null:
                UIPopupTips.ShowTimeOut();
                break;
            case RESULT.WorldChatLimit:
                TellLevel(Level);
                break;
            case RESULT.CreditScoreLower when !HasCredit(channel):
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
