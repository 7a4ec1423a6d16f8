namespace Mirevo.Client.Battle;

/// <summary>What the computer should arrange for a player.</summary>
public enum AutoBattleType { position = 1, equip = 2 }

/// <summary>
/// Asks the server how the computer would arrange pieces or items. Sent as JSON; each entry of a list is a handle and an id.
/// </summary>
public class AutoBattleCrossData
{
    public AutoBattleType request_type;
    public List<uint[]> play_chess_list = [], hand_chess_list = [], share_chess_list = [], equip_list = [];

    /// <summary>How many pieces may fight.</summary>
    public int play_count;

    public bool is_battle;

    /// <summary>Number of the player.</summary>
    public int request_id;

    /// <summary>Which of the proposals is wanted.</summary>
    public int pos_choice;
}
