namespace Mirevo.Client.Economy;

[Pending]
[Until(Stay.Screen, order: 4)]
public class UIHallBag : PendingMenu<UIHallBag>
{
    /// <summary>Its counter of candy.</summary>
    public Node? GetCandyTransform => null;
}
