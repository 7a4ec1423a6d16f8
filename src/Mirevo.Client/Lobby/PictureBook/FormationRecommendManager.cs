namespace Mirevo.Client.Lobby;

/// <summary>Line-ups that the player has collected.</summary>
[AutoCreateSingleton]
public class FormationRecommendManager : Singleton<FormationRecommendManager>
{
    [Pending]
    public void Login(CSRspLogin rsp) { }

    [Pending]
    public void Clear() { }
}
