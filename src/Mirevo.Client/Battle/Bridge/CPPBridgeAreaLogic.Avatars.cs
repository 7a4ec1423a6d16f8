/*
 * Keeps the avatars at a board: its own and the opponent's in ChessPlayers, onlookers in
 * OtherAreaChessPlayers. Install adds the own avatar first, which SelfChessPlayer relies on;
 * OnAreaStateChange adds the opponent's for the fight and removes it afterwards. Add and
 * RemoveChessPlayer both end in FreshVisitors, which tells the onlookers the board's visibility
 * again after the list has changed.
 */
namespace Mirevo.Client.Battle;

public sealed partial class CPPBridgeAreaLogic
{
    const int Visitors = 7;

    /// <summary>The own avatar first, then the opponent's.</summary>
    public List<BattleChessPlayerPerformer> ChessPlayers { get; } = [];

    /// <summary>Avatars of others who look at this board. They come and go by themselves.</summary>
    public BattleChessPlayerPerformer?[] OtherAreaChessPlayers { get; } = new BattleChessPlayerPerformer?[Visitors];

    public BattleChessPlayerPerformer? SelfChessPlayer => ChessPlayers.FirstOrDefault();

    /// <summary>
    /// Looked up by the current EnemyId, so it is null while that player has no avatar here.
    /// </summary>
    public BattleChessPlayerPerformer? EnemyChessPlayer => ChessPlayers.Find(avatar => avatar.Player.ID == EnemyId);

    public void AddChessPlayer(uint playerId) => Add(playerId, isEnemy: false);

    public void AddEnemyChessPlayer(uint playerId) => Add(playerId, isEnemy: true);

    public void RemoveChessPlayer(uint playerId)
    {
        // Runs backwards because RemoveAt moves later entries down.
        for (var i = ChessPlayers.Count - 1; i >= 0; i--)
        {
            if (ChessPlayers[i].Player.ID != playerId)
                continue;
            if (ChessPlayers[i].IsEnemy)
                ChessPlayers[i].OnUninitizlieArea();
            ChessPlayers[i].Uninitizlie();
            ChessPlayers.RemoveAt(i);
        }
        FreshVisitors();
    }

    /// <summary>Somebody who fights here and looks on as well is only seen once.</summary>
    public bool IsAlsoGuest(BattleChessPlayerPerformer avatar) =>
        ChessPlayers.Exists(guest => guest != avatar && guest.Player == avatar.Player);

    void FreshVisitors()
    {
        foreach (var visitor in OtherAreaChessPlayers)
            visitor?.OnAreaVisibleChange(Visible);
    }

    void Add(uint playerId, bool isEnemy)
    {
        // Unknown players and those already listed are ignored, so repeated calls add no second
        // avatar.
        if (BattleLogicHelper.GetPlayer(playerId) is not { } player || ChessPlayers.Exists(there => there.Player == player))
            return;
        var avatar = new BattleChessPlayerPerformer();
        ChessPlayers.Add(avatar);
        avatar.Initialize(this, player, isEnemy);
        FreshVisitors();
    }
}
