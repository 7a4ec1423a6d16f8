namespace Mirevo.Client.Social;

public partial class CGuild
{
    /// <summary>Any guild, in lists.</summary>
    public sealed class Brief(GuildBaseInfo info) : IGuildComparer
    {
        public GuildBaseInfo Info => info;

        public string Id => info.ID;

        public string Name => info.Name;

        public string Leader => info.OwnerName;

        public int Level => info.Level;

        public int Count => info.MemberCount;

        public string Country => info.Country;

        public uint Province => info.Province;

        public bool IsFull => info.MemberCount >= GuildUtility.GetRoleNumberLimitByType(info.Level, GUILDROLETYPE.Member);

        /// <summary>Who can join.</summary>
        public string LimitTips => Localization.GetText(info.RequirePermit ? "Guild_Join_UIContent_06" : "Guild_Join_UIContent_07",
            GuildUtility.NameOfRank(info.RequireCup));
    }

    /// <summary>A player in a list of the guild. What is known about the player may come later.</summary>
    public abstract class GuildPlayerBase(string id) : IGuildComparer
    {
        public string Id => id;

        public PlayerInfo? BaseInfo => PlayerInfoManager.Instance.GetPlayerInfo(id);

        public string Name => BaseInfo?.UserName ?? "";

        /// <summary>Nobody stands in a list without a name, unless the server doesn't know it either.</summary>
        public bool CanBeShown => Name != "" || !PlayerInfoManager.Instance.IsAwaited(id);

        public int Level => (int)(BaseInfo?.Level ?? 1);

        public uint Rank => BaseInfo?.Cup ?? 0;

        public string Country => BaseInfo?.Country ?? "";

        public uint Province => BaseInfo?.Province ?? 0;

        /// <summary>Those who are online come before all others.</summary>
        public long LoginTime => BaseInfo is { RealStatus: PLAYERSTATUS.Offline, LastLoginTime: > 0 and var last } ? last : long.MaxValue;

        public virtual int WAU => 0;

        public virtual long ApplyTime => 0;

        public virtual GUILDROLETYPE Role => GUILDROLETYPE.Roletypenull;
    }

    public sealed class Member(GuildMember member) : GuildPlayerBase(member.Player)
    {
        GUILDROLETYPE _role = Known(member.Role);

        public override GUILDROLETYPE Role => _role;

        public override int WAU => member.ActiveScore;

        public void SetRole(GUILDROLETYPE role) => _role = Known(role);

        /// <summary>A role of a later version gives no rights here.</summary>
        static GUILDROLETYPE Known(GUILDROLETYPE role) => Enum.IsDefined(role) ? role : GUILDROLETYPE.Member;
    }

    public sealed class ApplyPlayer(string id, long time) : GuildPlayerBase(id)
    {
        public override long ApplyTime => time;
    }

    public sealed class InvitePlayer(string id) : GuildPlayerBase(id);
}
