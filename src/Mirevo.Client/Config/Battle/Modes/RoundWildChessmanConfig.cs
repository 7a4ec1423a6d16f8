/*
 * Plain data of one round; Chessmans starts as an empty array, the two strings as null.
 */
namespace Mirevo.Client.Config;

/// <summary>A round against creeps.</summary>
public class RoundWildChessmanConfig
{
    public int Round;
    public string RoundNameKey, SoundPath;
    public float SoundDelayTime = 0.8f;
    public RoundWildChessmanConfigItem[] Chessmans = [];
}
