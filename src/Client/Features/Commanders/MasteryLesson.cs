using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Who is to be taught and by whom, while the player chooses and while the lesson runs.</summary>
sealed class MasteryLesson
{
    public long Pupil { get; set; }

    /// <summary>0 for an empty place.</summary>
    public long[] Teachers { get; } = new long[Larkon.Shared.MasteryRules.MostTeachers];

    /// <summary>What happens on the screen between the question and the answer.</summary>
    public Routine? Show { get; set; }

    /// <summary>What the last lesson has brought.</summary>
    public string Result { get; set; } = "";

    public bool IsRunning => Show is { IsRunning: true };

    /// <summary>The first empty place, or -1.</summary>
    public int FreePlace => Array.IndexOf(Teachers, 0);

    public IEnumerable<Commander> Present => Teachers.Select(teacher => CSPlayer.Instance.GetCommander(teacher)).OfType<Commander>();

    public bool Takes(long commander) => !IsRunning && commander != Pupil && !Teachers.Contains(commander) && CSPlayer.Instance.IsMyCommander(commander);

    public void Clear()
    {
        Show?.Stop();
        (Show, Pupil, Result) = (null, 0, "");
        Array.Clear(Teachers);
    }
}
