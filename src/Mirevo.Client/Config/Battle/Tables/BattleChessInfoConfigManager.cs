namespace Mirevo.Client.Config;

/// <summary>The figures of the pieces.</summary>
public class BattleChessInfoConfigManager : ConfigManagerBase<BattleChessInfoConfigManager, ChessInfoData, ChessInfoManagedData>;
