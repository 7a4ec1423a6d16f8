namespace Mirevo.Client.Economy;

[Pending]
public class UIHallMallRandomBox : UIHallRandomBox;
