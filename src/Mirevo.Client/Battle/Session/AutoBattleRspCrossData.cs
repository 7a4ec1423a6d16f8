namespace Mirevo.Client.Battle;

/// <summary>How the computer would arrange a player's pieces or items. Comes as JSON.</summary>
public class AutoBattleRspCrossData
{
    /// <summary>Number of the player.</summary>
    public uint request_id;

    /// <summary>Handle, column and row.</summary>
    public List<uint[]> play_chess_list = [];

    /// <summary>By place on the bench; the first number is the handle.</summary>
    public List<uint[]> hand_chess_list = [];

    /// <summary>Item and the piece that should wear it.</summary>
    public List<uint[]> equip_list = [];

    /// <summary>0 if all went well.</summary>
    public int err_code;

    public string err_msg = "";
}
