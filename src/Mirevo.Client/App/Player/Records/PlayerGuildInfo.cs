namespace Mirevo.Client.App;

/// <summary>The guild that a player belongs to; empty for none.</summary>
public class PlayerGuildInfo
{
    public string ID = "";
    public string Name = "";
    public int LogoID;
    public GUILDROLETYPE RoleType;

    public bool IsValid => Name != "";

    public static PlayerGuildInfo Create(Msg.PlayerGuildInfo? message)
    {
        var info = new PlayerGuildInfo();
        info.ReadFromProto(message);
        return info;
    }

    public static PlayerGuildInfo Create(string guildName, int guildLogoId) => new() { Name = guildName, LogoID = guildLogoId };

    /// <summary>As it is now, whatever becomes of the player.</summary>
    public PlayerGuildInfo Copy() => (PlayerGuildInfo)MemberwiseClone();

    public void ReadFromProto(Msg.PlayerGuildInfo? message)
    {
        if (message == null)
            ClearGuildInfo();
        else
            (ID, Name, LogoID, RoleType) = (message.ID, message.Name, message.Sign, message.Role);
    }

    public void ClearGuildInfo() => (ID, Name, LogoID, RoleType) = ("", "", 0, GUILDROLETYPE.Roletypenull);
}
