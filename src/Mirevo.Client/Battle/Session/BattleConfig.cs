/*
 * Ties one shared settings object to its configuration path, with bundles turned off.
 */
namespace Mirevo.Client.Battle;

/// <summary>Settings of all battles.</summary>
[Pending]
[AutoCreateSingleton]
[ResourceConfig("Config/global/BattleConfig.bin", useBundle: false)]
public class BattleConfig : ResMetaSingleton<BattleConfig>
{
    /// <summary>
    /// Created with its owner, so it starts out non-null.
    /// </summary>
    public BattleSettingItemsConfig BattleSettingItemsCfg = new();
}
