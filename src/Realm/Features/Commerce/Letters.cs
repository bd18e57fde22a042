namespace Larkon.Realm;

/// <summary>Letters that have come while a lord was away.</summary>
sealed class Letters(World world)
{
    /// <summary>He gets what lies in them as far as there is room; the others stay until the next time.</summary>
    [OnEnter(order: 10)]
    void Deliver(Player lord)
    {
        foreach (var letter in world.State.Letters.Values.Where(letter => letter.To == lord.Id).ToList())
        {
            if (!lord.Unpack(letter.Parcel))
                return;
            lord.Message(letter.Text, letter.Numbers[0], letter.Numbers[1], letter.Numbers[2]);
            world.State.Letters.Remove(letter);
        }
    }
}
