/*
 * Loads the list of effects for consumables and searches it by id. The first match wins, and an
 * unknown id gives null.
 */
namespace Mirevo.Client.Config;

/// <summary>Effects of items that are used up.</summary>
[AutoCreateSingleton]
[ResourceConfig("Config/global/ConsumablesConfigManager.bin", useBundle: false)]
public class ConsumablesConfigManager : ResMetaSingleton<ConsumablesConfigManager>
{
    public ConsumablesConfig[] configs = [];

    public ConsumablesConfig? GetConsumablesConfig(int id) => Array.Find(configs, config => config.id == id);
}
