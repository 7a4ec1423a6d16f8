namespace Mirevo.Client.Social;

public class CGuild
{
    /// <summary>Information about a guild shown in lists.</summary>
    [Pending]
    public struct Brief;

    public class BaseInfo
    {
        public string id = "";
        public string name = "";
        public int logoId;
    }

    public class Member
    {
        public GUILDROLETYPE role;
    }

    public readonly BaseInfo baseInfo = new();

    /// <summary>The player is in a guild.</summary>
    public bool Validate => baseInfo.id != "";

    /// <summary>The local player's entry.</summary>
    [Pending]
    public Member? MemberMe => null;
}
