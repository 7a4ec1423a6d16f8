namespace Mirevo.Client.Battle;

/// <summary>What matches keep for the next one, as long as the player stays logged in.</summary>
sealed class BattleLeftovers : Singleton<BattleLeftovers>, IPlayerData
{
    public override void Initialize() => When(LogoutState.Emptying, static () =>
    {
        SkinUtility.Clear();
        PoolResProcessor.Clear(false);
    });

    /// <summary>A logout can bring new files, and with them skins that were missing.</summary>
    void IPlayerData.Login(CSRspLogin reply) => SkinHelper.Reset();
}
