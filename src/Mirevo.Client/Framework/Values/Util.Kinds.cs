/*
 * Groups enums under Util, for icon styles and for phrasing condition parameters.
 */
namespace Mirevo.Client.Framework;

public static partial class Util
{
    public enum ProvinceIconStyleType
    {
        small = 0,
        big = 1,
        simple = 2,
    }

    /// <summary>How a parameter of a condition is shown.</summary>
    public enum eCondParamPhraseType
    {
        /// <summary>
        /// Numbering starts at 1, so a default value of 0 matches no member.
        /// </summary>
        DirectUse = 1,
        EquipId = 2,
        ItemType = 3,
        ItemId = 4,
        ChessRace = 5,
        ChessCareer = 6,
        ChessQuality = 7,
        ChessId = 8,
        PvpMode = 9,
        MonsterRound = 10,
        Dan = 11,
    }
}
