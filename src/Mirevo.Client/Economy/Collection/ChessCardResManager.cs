namespace Mirevo.Client.Economy;

[AutoCreateSingleton]
public class ChessCardResManager : Singleton<ChessCardResManager>, IPlayerData
{
    [Order(-6)]
    void IPlayerData.Logout() => DestroyInstance();

    /// <param name="qulity">5 for any.</param>
    /// <param name="race">0 for any.</param>
    /// <param name="professions">0 for any.</param>
    [Pending]
    public void GetDatatsByQulityByRaceByProfessions(int qulity, int race, int professions, out List<ChessCardRes> listCardRes, int lv) =>
        listCardRes = [];

    public ChessCardRes? GetResByCardId(uint cardResId, uint lvl) => BattleChessCardResManager.Instance.GetResByCardId(cardResId, lvl);

    public ChessCardRes? GetResByEntityId(uint entityResId) => BattleChessCardResManager.Instance.GetResByEntityId(entityResId);

    /// <summary>Whether the picture book has anything new.</summary>
    [Pending]
    public bool CheckAllChessLockedByClick() => false;
}
