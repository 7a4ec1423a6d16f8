namespace Mirevo.Client.Config;

/// <summary>What team mates can do for each other.</summary>
public class TeamBattleModelFunction
{
    public bool IsGivpChess, IsShareChess, IsGiveEquip;
    public uint AiTeammateMMR = 800, AiForeceShareTime = 3000, GiveChessMoneyRatio = 1;
}
