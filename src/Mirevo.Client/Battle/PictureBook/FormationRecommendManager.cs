namespace Mirevo.Client.Battle;

/// <summary>Line-ups that the player has collected, and what winners did.</summary>
public partial class FormationRecommendManager : Singleton<FormationRecommendManager>, IPlayerData
{
    /// <summary>The player has chosen another line-up, or the chosen one has become known.</summary>
    public readonly Signal UpdateRecommendSet = new();

    /// <summary>Id of the line-up that the player has chosen in the lobby. Empty for none.</summary>
    public string RecommendSet { get; private set; } = "";

    [Order(-1)]
    void IPlayerData.Login(CSRspLogin reply) => Login(reply);

    [Order(2)]
    void IPlayerData.Logout() => Clear();

    public void Login(CSRspLogin rsp)
    {
        RecommendSet = rsp.RecommendSet;
        ListRecommendCollect.Clear();
        ListRecommendCollect.AddRange(rsp.RecommendCollect);
    }

    public void Clear()
    {
        RecommendSet = "";
        _isBrowseReported = false;
        ClearLists();
    }
}
