/*
 * Links one id to an effect; ConsumablesConfigManager searches by that id.
 */
namespace Mirevo.Client.Config;

public class ConsumablesConfig
{
    public int id;
    public string effectUrl;
}
