using System.Text.RegularExpressions;

namespace Mirevo.Client.Economy;

/// <summary>Checks and changes player names, and knows the price. Always available.</summary>
public partial class CSetName : CActivity
{
    /// <summary>UTF-16 units.</summary>
    public const int LongestName = 16;

    public readonly PbResListHolder<SetNameInfo, SetNameData> setNameInfo = new("Config/resbin/setname.bin");
    public readonly List<SetNameData> listSetNameData = [];

    /// <summary>How often the player has changed names, counted by the server.</summary>
    public uint SetNameCount { get; set; }

    public override int ATType => ActivityType.SetName;
    public override int Kind => ActivityKind.SINGLE;
    public override bool IsShow => true;

    /// <summary>What the next change takes: a rename card, if the player has one. Null if it is free.</summary>
    public Consume? Price =>
        GetSetNameConsumByCount()?.Consumes.FirstOrDefault() is not { } price ? null
        : BagDataMgr.Instance.GetGoodsDatas(ITEMTYPE.RenameCard, bSort: false) is [var card, ..] ? new Consume { Id = card.ID, Count = 1 }
        : price;

    /// <returns>The name without characters that aren't allowed.</returns>
    public static string MakeUserNameLegal(string userName)
    {
        userName = Blanks().Replace(userName, "");
        return Util.RemoveEmoji(userName.Length > LongestName ? userName[..LongestName] : userName);
    }

    /// <summary>Takes blanks out of what the player types, and says why.</summary>
    public static string RefuseBlanks(string typed)
    {
        var name = Blanks().Replace(typed, "");
        if (name != typed)
            UIPopupTips.ShowLocalized("SetName_NoBlanks");
        return name;
    }

    /// <returns>Key of the error message; null if the name is valid.</returns>
    public static string? CheckUserNameError(string? userName) =>
        string.IsNullOrEmpty(userName) ? "SetName_2" : Util.IsDigital(userName) ? "SetName_3" : null;

    /// <summary>No name may have these: they could be read as a tag.</summary>
    public static bool HasTagSign(string name) => name.AsSpan().ContainsAny('<', '>');

    /// <summary>Gives the player a name.</summary>
    public static void ReqUseName(string uesName)
    {
        if (ActivityManager.Instance.GetFromAT(ActivityType.SetName) is CSetName { IsShow: true } names)
            names.ReqModifyUserName(uesName);
    }

    public override bool InitConfig()
    {
        listSetNameData.Clear();
        listSetNameData.AddRange(setNameInfo.Datas);
        return listSetNameData.Count > 0;
    }

    public override void Login(CSRspLogin rsp)
    {
        if (rsp.Extra != null)
            SetNameCount = rsp.Extra.SetNameCount;
    }

    /// <summary>Price of the next change; null without a table.</summary>
    public SetNameData? GetSetNameConsumByCount() => Prices.OfRename(listSetNameData, SetNameCount);

    public void ReqModifyUserName(string userName)
    {
        if (SelfPlayerInfo.Offline)
            return;
        userName = MakeUserNameLegal(userName);
        if (CheckUserNameError(userName) != null)
            return;
        Hall.Ask(new CSReqUserNameSet { UserName = userName }, (CSRspUserNameSet named) => OnNamed(userName, named),
            refused: reply => UIPopupTips.ShowLocalized(
                reply.ErrCode != RESULT.DirtyWord ? "SetName_5" : HasTagSign(userName) ? "SetName_Sign" : "SetName_4"), once: true);
    }

    void OnNamed(string userName, CSRspUserNameSet named)
    {
        AwardConsumeHandler.Consume(named.Consumes);
        SelfPlayerInfo.PlayerInfo.UserName = userName;
        SetNameCount = named.Count;
        SelfPlayerInfo.TryUploadPlatformUserInfo(UserInfoUploadScene.Login, bMust: true);
        ActivityManager.Instance.UpdateSetNameNtfDlg();
    }

    /// <summary>Moderators have changed the player's name.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfChangeName)]
    void NtfChangeName(CSNtfChangeName change)
    {
        SelfPlayerInfo.PlayerInfo.UserName = change.NickName;
        SetNameCount = change.SetNameCount;
        UIPopupDialog.Open1(Localization.GetText("GM_ChangeName_WindowTitle_1"),
            Localization.GetText("GM_ChangeName_WindowContent_1", change.NickName), null, null);
    }

    [GeneratedRegex(@"\s")]
    private static partial Regex Blanks();
}
