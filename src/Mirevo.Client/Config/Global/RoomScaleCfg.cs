/*
 * Pairs a skin id with a scale, listed in GlobalConfig.RoomScaleCfgs.
 */
namespace Mirevo.Client.Config;

public class RoomScaleCfg
{
    public uint skinId;
    public float scale;
}
