import { useState } from 'react'

interface Question<Subject, Reply> {
  subject: Subject
  give: (reply?: Reply) => void
}

/** Lets a step wait for the driver: `ask` completes with what a dialog answers, or with nothing when it is given up. */
export function useQuestion<Reply, Subject = undefined>() {
  const [question, setQuestion] = useState<Question<Subject, Reply>>()
  return {
    isOpen: !!question,
    subject: question?.subject,
    ask: (subject: Subject) => new Promise<Reply | undefined>(give => setQuestion({ subject, give })),
    answer(reply?: Reply) {
      setQuestion(undefined)
      question?.give(reply)
    },
  }
}
