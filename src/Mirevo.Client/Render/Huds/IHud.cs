namespace Mirevo.Client.Render;

/// <summary>Something above a figure that faces the player.</summary>
public interface IHud
{
    void RefreshDirection(Node cameraTrans);
}
