namespace Mirevo.Client.Battle;

public sealed partial class ChessPlayerBridge
{
    bool _isNeedFreshIdentity;
    bool _isNeedFreshIdentityInFormation;

    /// <summary>The player's synergies. Up to date within 0.3 s.</summary>
    public List<IdentityData> IdentityEffects { get; } = [];

    /// <summary>Ids of the pieces on bench and board. Only kept for the player being watched.</summary>
    public List<uint> AllChessIDs { get; } = [];

    /// <summary>Every 0.3 s.</summary>
    public void OnUpdate()
    {
        if (!_isNeedFreshIdentity)
            return;
        _isNeedFreshIdentity = false;
        FreshIdentityEffect();
    }

    /// <summary>An invalid one if the player doesn't have it.</summary>
    public IdentityData GetTargetIdentity(uint id) => IdentityEffects.Find(synergy => synergy.Id == id);

    /// <summary>The synergies that the player would have with one more piece.</summary>
    [Pending]
    public void ReCalcTempIdentityEffectByExtraIDForShop(uint chessID, List<IdentityData> identityEffect) => identityEffect.Clear();

    [Pending]
    void FreshIdentityEffect() { }
}
