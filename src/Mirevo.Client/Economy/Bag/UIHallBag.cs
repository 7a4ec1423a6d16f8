namespace Mirevo.Client.Economy;

[Pending]
public class UIHallBag : PendingMenu<UIHallBag>
{
    /// <summary>Its counter of candy.</summary>
    public Node? GetCandyTransform => null;
}
