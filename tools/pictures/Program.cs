/*
 * Chooses by the first argument what to draw; faults found by "draw" are only printed as warnings,
 * so it still returns 0.
 */
using Larkon.Pictures;

switch (args)
{
    case ["draw", var content, var pictures]:
        new Draughtsman(content, pictures).DrawWhatChanged();
        return 0;
    // The pattern asks for at least one file, with which args[3..] then begins.
    case ["sheet", var file, var scale, _, ..]:
        Sheet.Draw(file, scale, args[3..]);
        return 0;
    default:
        Console.Error.WriteLine("""
            draw CONTENT PICTURES                              draws what changed in the folder CONTENT into PICTURES
            sheet OUT.png SCALE FILE.svg[#x,y,width,height]... shows drawings side by side, as the game will
            """);
        return 1;
}
