namespace Mirevo.Client.Config;

/// <summary>The page of the mode selection for a class of the mode table.</summary>
public class ModeClassConfig
{
    public int Class;
    public EModeClassType ClassType;
}
