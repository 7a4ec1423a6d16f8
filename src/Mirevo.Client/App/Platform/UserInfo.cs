namespace Mirevo.Client.App;

/// <summary>Player information for the host, with the host's names.</summary>
public class UserInfo
{
    /// <summary>Number of the <see cref="UserInfoUploadScene"/>.</summary>
    public string upload_scene = "";
    public string role_id = "";
    public string role_name = "";
    public string role_ctime = "";
    public string world_id = "";
    public string role_lvl = "";
    public string power = "";
    public string vip_lvl = "";
    public string balance_name = "";
    public string balance_num = "";
    public string[] friend_list = [];
}
