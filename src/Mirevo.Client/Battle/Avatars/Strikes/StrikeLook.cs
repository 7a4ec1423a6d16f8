namespace Mirevo.Client.Battle;

/// <summary>The effects of a blow against a player who has lost. Empty for none.</summary>
public readonly record struct StrikeLook(string Launch, string Shot, string Hit)
{
    const string OnGround = "_earth";

    /// <summary>The shot comes out of the ground, and the hit lies on it.</summary>
    public bool IsShotOnGround => Shot.EndsWith(OnGround, StringComparison.Ordinal);

    public bool IsHitOnGround => Hit.EndsWith(OnGround, StringComparison.Ordinal);

    /// <param name="striker">Null for creeps.</param>
    public static StrikeLook Of(ChessPlayerBridge? striker)
    {
        if (striker?.Data.AtkEftId is > 0 and var id && GoodsData.GetGoodsData(id, ITEMTYPE.Null) is GoodsDataDamageEffect own)
            return new StrikeLook(own.SFEffectModelPath, own.ModelPath, own.HitEffectModelPath);
        var config = BattleConfig.Instance;
        return new StrikeLook(config.AttackPlayerSFRes ?? "", config.AttackPlayerBulletRes ?? "", config.PlayerBeAttackRes?.Res ?? "");
    }
}
