using System.Text.RegularExpressions;

namespace Mirevo.Client.Social;

/// <summary>The rules of guilds.</summary>
public static partial class GuildUtility
{
    /// <summary>Also held by the server.</summary>
    public const int LongestName = 16;

    const int LowestRank = 1;

    /// <summary>What members can be appointed to, the lower one first.</summary>
    public static readonly GUILDROLETYPE[] Offices = [GUILDROLETYPE.Officer, GUILDROLETYPE.Vice];

    static GuildManager Guilds => GuildManager.Instance;

    static CGuild Guild => Guilds.Guild;

    /// <summary>How many can have a role in a guild of this level.</summary>
    public static int GetRoleNumberLimitByType(int level, GUILDROLETYPE role) =>
        CfgDataMgr.Instance.GetGuildLvCfgByLevel(level) is not { } row ? 0 : role switch
        {
            GUILDROLETYPE.Officer => row.MaxManager,
            GUILDROLETYPE.Vice => row.MaxViceAtevent,
            GUILDROLETYPE.Member or GUILDROLETYPE.Owner => row.MaxMember,
            _ => 0,
        };

    public static string GetGuildRoleTypeName(GUILDROLETYPE role) => Localization.GetText($"Guild_RoleType_{(int)role}");

    /// <summary>Such as "Officer: 1/2".</summary>
    public static string GetGuildRoleCountDescribe(GUILDROLETYPE role)
    {
        var (count, most) = (Guilds.GetCountByRoleType(role), GetRoleNumberLimitByType(Guild.baseInfo.Level, role));
        var numbers = count >= most ? $"<color=#FF9000>{count}/{most}</color>" : $"{count}/{most}";
        return Localization.GetFact($"Guild_RoleType_{(int)role}", new Markup(numbers));
    }

    /// <summary>A rank that a guild asks for. Guilds that ask for none take the lowest.</summary>
    public static CupData? GetRank(int cup) => CupDataMgr.Instance.GetCupDataByCupID((uint)Math.Max(LowestRank, cup));

    public static string NameOfRank(int cup) => GetRank(cup) is { } row ? Localization.GetCfgText(row.Name) : "";

    /// <summary>How far the guild is in its level, from 0 to 1.</summary>
    public static float CalcGuildExpSlider(int level, int exp, out string text)
    {
        var need = CfgDataMgr.Instance.GetGuildLvCfgByLevel(level)?.GuildExp ?? 0;
        if (need == 0 || level >= CfgDataMgr.GuildLvMax)
            exp = need;
        text = $"{exp:N0}/{need:N0}";
        return need == 0 ? 0 : Math.Clamp((float)exp / need, 0, 1);
    }

    /// <summary>Without an emblem the place stays empty.</summary>
    public static void SetGuildLogo(Image image, int logoId)
    {
        var row = CfgDataMgr.Instance.GetGuildTagCfgByID(logoId);
        image.Node.SetActive(row is { Icon: not "" });
        image.SetSpriteDynamic(row?.Icon);
    }

    /// <summary>Without blanks and pictures, as it is sent.</summary>
    public static string CleanName(string name) => Blanks().Replace(Util.RemoveEmoji(name), "");

    /// <summary>Cleans a name while it is written, and says so about blanks.</summary>
    public static void KeepClean(InputField name) => name.OnChanged.Add(text =>
    {
        if (CleanName(CSetName.RefuseBlanks(text)) is var clean && clean != text)
            name.Text = clean;
    });

    /// <summary>The key of the text that says what is wrong with a cleaned name; null if nothing is.</summary>
    public static string? FaultOf(string name) =>
        name == "" ? "Guild_Create_TipsContent_02"
        : name.Length > LongestName ? "Guild_Create_TipsContent_03"
        : name.All(char.IsDigit) ? "Guild_Create_TipsContent_09"
        : CSetName.HasTagSign(name) ? "SetName_Sign"
        : Util.IsExistBadWords(name) ? "Guild_Create_TipsContent_04"
        : null;

    /// <inheritdoc cref="FaultOf"/>
    public static string? FaultOfNotice(string text, uint? longest) =>
        text.Length > longest ? "Guild_Create_TipsContent_07" : Util.IsExistBadWords(text) ? "Guild_Create_TipsContent_06" : null;

    /// <summary>Opens the player's guild, or the guild search if the player has none.</summary>
    public static void OpenGuild()
    {
        if (!ModelFuncConfig.GetModelFuncOpen(ModelFuncType.Guild))
            return;
        if (Guild.Validate)
            UIHallGuildMain.OpenUI();
        else
            UIHallGuildJoin.OpenUI();
    }

    /// <summary>Opens the card of any guild.</summary>
    public static void OpenGuildDetailInfo(string guildId)
    {
        if (guildId == Guild.ID)
            UIHallGuildDetailsInfo.OpenUI();
        else
            Guilds.ReqGuildInfo(guildId, UIHallGuildDetailsInfo.OpenUI);
    }

    /// <summary>Whether the player can give or take a role.</summary>
    public static bool HasOperateTargetRoleAuthority(GUILDROLETYPE role) =>
        role != GUILDROLETYPE.Owner
        && (!CfgDataMgr.Instance.TryGetSetRoleNeedAuthority(role, out var authority) || Guilds.HasAuthority(authority));

    /// <summary>Whether the player can take a member's role, and has another office to give.</summary>
    public static bool CheckCanChangeTargetRole(CGuild.Member? member) =>
        member != null && IsAbove(member) && HasOperateTargetRoleAuthority(member.Role)
        && Array.Exists(Offices, role => role != member.Role && HasOperateTargetRoleAuthority(role));

    /// <summary>Nobody touches somebody of the same role or a higher one.</summary>
    public static bool IsAbove(CGuild.Member member) => Guild.MemberMe is { } me && me.Role > member.Role;

    /// <summary>Where the player belongs: as chosen, or as the server has guessed.</summary>
    public static string OwnCountry => SelfPlayerInfo.PlayerInfo.Country is { Length: > 0 } chosen ? chosen : CfgDataMgr.CfgCountryCode;

    /// <summary>Whether the player can be invited into the own guild.</summary>
    public static bool CheckPlayerCanInvite(PlayerInfo? player) =>
        player is { GuildInfo.IsValid: false } && !SelfPlayerInfo.IsSelf(player.UserId)
        && Guilds.HasAuthority(GuildAuthorityType.Invite) && !Guild.HasInvitedPlayer(player.UserId);

    /// <summary>Online, or how long ago the player was. It can be unknown: that counts as online, as it does in sorted lists.</summary>
    public static string GetPlayerOnlineStateDesc(PlayerInfo player) =>
        SelfPlayerInfo.IsSelf(player.UserId) || player.RealStatus != PLAYERSTATUS.Offline || player.LastLoginTime == 0
            ? Localization.GetText("Social_PlayerStatus_Online") : Util.GetTimePastDesc(player.LastLoginTime);

    [GeneratedRegex(@"\s")]
    private static partial Regex Blanks();
}
