/*
 * Keeps the strings of a character row in a class, apart from the numbers; each starts as ""
 * rather than null.
 */
namespace Mirevo.Client.Config;

/// <summary>Texts of a <see cref="BattleCharacterData"/>.</summary>
public class BattleCharacterManagedData
{
    public string old_name = "", name = "", ai = "", engine_mesh = "", raceskill1_name = "", raceskill2_name = "", normal_atk_type = "",
        proskill_name = "", Entity_Name = "", Entity_Desc = "", ChessmanTag = "";
}
