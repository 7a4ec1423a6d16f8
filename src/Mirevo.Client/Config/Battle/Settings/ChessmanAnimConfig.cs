namespace Mirevo.Client.Config;

/// <summary>What the animations of pieces are called.</summary>
public class ChessmanAnimConfig
{
    public string IdleAnimName = "idle", BornAnimName = "born", CatchAnimName = "catch", ExciteAnimName = "excite",
        UpgradeAnimName = "upgrade";
}
