namespace Mirevo.Client.Economy;

[Pending]
[Until(Stay.Page)]
public class UIHallActivity : PendingMenu<UIHallActivity>;
