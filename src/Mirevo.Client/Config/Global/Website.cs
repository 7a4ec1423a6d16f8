namespace Mirevo.Client.Config;

/// <summary>A page of the publisher.</summary>
public class Website
{
    public string name = "";
    public string tab = "";
    public string Adtag = "";
}
