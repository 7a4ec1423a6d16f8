namespace Mirevo.Client.Battle;

/// <summary>Line-ups that the player has collected, and what winners did.</summary>
[AutoCreateSingleton]
public partial class FormationRecommendManager : Singleton<FormationRecommendManager>, IPlayerData
{
    /// <summary>The player has chosen another line-up in the lobby.</summary>
    public readonly Signal UpdateRecommendSet = new();

    /// <summary>Id of the line-up that the player has chosen in the lobby. Empty for none.</summary>
    public string RecommendSet { get; private set; } = "";

    [Order(-1)]
    void IPlayerData.Login(CSRspLogin reply) => Login(reply);

    [Order(2)]
    void IPlayerData.Logout() => Clear();

    public void Login(CSRspLogin rsp) => RecommendSet = rsp.RecommendSet;

    public void Clear() => RecommendSet = "";

    /// <summary>Null if the lobby server hasn't told about it.</summary>
    [Pending]
    public RecommendBaseItem? GetRecommendByID(string id) => null;
}
