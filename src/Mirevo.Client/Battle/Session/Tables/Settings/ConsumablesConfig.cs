namespace Mirevo.Client.Battle;

public class ConsumablesConfig
{
    public int id;
    public string effectUrl;
}
