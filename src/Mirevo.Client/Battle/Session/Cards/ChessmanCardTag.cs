/*
 * Tags a ChessCardData, whose Tag reads None, the zero value.
 */
namespace Mirevo.Client.Battle;

public enum ChessmanCardTag { None, Share, All }
